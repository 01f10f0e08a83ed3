-- Words that players can't use in names and messages. The list must not be empty.
return {
  "客服", "管理员", "官方", "系统消息", "代充", "外挂", "傻瓜", "笨蛋", "滚蛋",
}
