# Reads a coverage report in the Cobertura format. Lists the methods that were never called, and in all other methods the lines that were
# never run and the lines with branches that were never taken.
function value(name,   from, rest) {
  from = index($0, " " name "=\"")
  rest = substr($0, from + length(name) + 3)
  return from ? substr(rest, 1, index(rest, "\"") - 1) : ""
}
/<class / { file = value("filename"); sub("^/toybox/", "", file); type = value("name"); sub(/.*\./, "", type) }
/<method / {
  # Coroutines and lambdas get the name of the method that contains them.
  name = type "." value("name")
  if (match(name, /&lt;[A-Za-z_0-9.]+&gt;/)) name = substr(name, RSTART + 4, RLENGTH - 8)
  sub(/.*\./, "", name)
  isMethod = 1
  method = ""
}
/<\/methods>/ { isMethod = 0 }
# Skips generated code.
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
      # Lists only the first of several consecutive lines.
      split(place, at, ":")
      if ((at[1] ":" at[2] - 1) in run || !((at[1] ":" at[2] - 1) in within)) print place "\tis never run"
    } else if (taken[place] < all[place]) print place "\ttakes " taken[place] " of " all[place] " branches"
  }
}
