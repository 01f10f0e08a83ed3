-- What the server answers to a redeem code.
return {
  [3615] = "没有这个兑换码，再核对一下吧。",
  [3616] = "这个兑换码已经用过了。",
}
