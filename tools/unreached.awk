# Of a report in the format "cobertura": each method that was never called, and in all others each line that was never run, or from which
# the play has not gone every way.
function value(name,   from, rest) {
  from = index($0, " " name "=\"")
  rest = substr($0, from + length(name) + 3)
  return from ? substr(rest, 1, index(rest, "\"") - 1) : ""
}
/<class / { file = value("filename"); sub("^/toybox/", "", file); type = value("name"); sub(/.*\./, "", type) }
/<method / {
  # A routine or a lambda is named after the method that it stands in.
  name = type "." value("name")
  if (match(name, /&lt;[A-Za-z_0-9.]+&gt;/)) name = substr(name, RSTART + 4, RLENGTH - 8)
  sub(/.*\./, "", name)
  isMethod = 1
  method = ""
}
/<\/methods>/ { isMethod = 0 }
# What the compiler has written itself is not meant to be read.
/<line / && isMethod && file !~ /\/obj\// {
  place = file ":" value("number")
  if (method == "") { method = place; called[method] += 0; title[method] = name }
  within[place] = method
  if (value("hits") > 0) { run[place] = 1; called[method] = 1 }
  ways = value("condition-coverage")
  if (ways != "") {
    split(substr(ways, index(ways, "(") + 1), count, /[\/)]/)
    taken[place] = count[1]
    all[place] = count[2]
  }
}
END {
  for (method in called) if (!called[method]) print method "\t" title[method] " is never called"
  for (place in within) {
    if (!called[within[place]]) continue
    if (!(place in run)) {
      # Of lines in a row the first will do.
      split(place, at, ":")
      if ((at[1] ":" at[2] - 1) in run || !((at[1] ":" at[2] - 1) in within)) print place "\tis never run"
    } else if (taken[place] < all[place]) print place "\tgoes " taken[place] " of " all[place] " ways"
  }
}
