-- How instruments sound. partials: the loudness of the tones that make one note, the lowest first. Times in seconds.
return {
  -- Carries the melody. Two reeds, hardly out of tune with each other, make it float.
  accordion = {
    partials = { 1, 0.55, 0.34, 0.22, 0.12, 0.07, 0.03 },
    attack = 0.045, fade = 0, release = 0.11, detune = 7, vibrato = 5, depth = 4,
  },
  guitar = { partials = { 1, 0.5, 0.3, 0.16, 0.1, 0.05 }, attack = 0.004, fade = 1.1, dulls = 0.55, release = 0.12 },
  bass = { partials = { 1, 0.55, 0.18, 0.07 }, attack = 0.008, fade = 1.5, dulls = 0.6, release = 0.1 },
  -- Small and clear, like a music box.
  bells = { partials = { 1, 0.04, 0.28, 0, 0.05, 0.1 }, attack = 0.002, fade = 1.7, dulls = 0.8, release = 0.5 },
  brush = { partials = { 0 }, noise = 1, dark = 5200, attack = 0.004, fade = 0.16, release = 0.05 },

  -- People, who hum rather than speak.
  humming = { partials = { 0.7, 1, 0.45, 0.2, 0.06 }, attack = 0.03, fade = 0, release = 0.09, vibrato = 5.5, depth = 9, glide = 1.03 },

  -- For single sounds.
  wood = { partials = { 1, 0.35, 0.5 }, noise = 0.25, dark = 3000, attack = 0.001, fade = 0.09, dulls = 1, release = 0.03, glide = 0.82 },
  coin = { partials = { 1, 0, 0.42, 0, 0.2, 0.1 }, attack = 0.001, fade = 0.5, dulls = 0.5, release = 0.3, detune = 5 },
  drop = { partials = { 1, 0.2 }, attack = 0.002, fade = 0.2, dulls = 0.8, release = 0.08, glide = 1.4 },
  thud = { partials = { 1, 0.4, 0.1 }, noise = 0.5, dark = 900, attack = 0.001, fade = 0.22, dulls = 1, release = 0.05, glide = 0.55 },
}
