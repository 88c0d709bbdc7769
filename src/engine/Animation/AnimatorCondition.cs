using System.Globalization;

namespace Toybox;

/// <summary>A condition as it was read from a table: alternatives, each of which asks for several things.</summary>
sealed class AnimatorCondition : IShared
{
    enum Test : byte { Above, Below, Equals, Differs }

    readonly record struct Clause(int Parameter, Test Test, float Value)
    {
        public bool IsMet(float[] values)
        {
            float value = values[Parameter];
            return Test switch
            {
                Test.Above => value > Value,
                Test.Below => value < Value,
                Test.Equals => value == Value,
                _ => value != Value,
            };
        }
    }

    /// <summary>No condition: met at any time, yet never as news.</summary>
    public static readonly AnimatorCondition Always = new([]);

    readonly Clause[][] alternatives;

    AnimatorCondition(Clause[][] alternatives) => this.alternatives = alternatives;

    /// <summary>The parameters that a text asks for, and whether it compares them with numbers.</summary>
    public static IEnumerable<(string Name, bool IsNumber)> ParametersIn(string text) =>
        text.Split(['|', ','], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(demand => demand.TrimStart('!').IndexOfAny(['<', '>', '=', '!']) is >= 0 and var sign
                ? (demand[..sign].Trim(), true)
                : (demand.TrimStart('!'), false));

    /// <param name="find">Turns names into places of parameters.</param>
    public static AnimatorCondition Read(string text, Func<string, int> find) =>
        new([.. text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(one => one.Split(',', StringSplitOptions.TrimEntries).Select(demand => ParseClause(demand, find)).ToArray())]);

    public bool IsMet(float[] values)
    {
        if (alternatives.Length == 0) return true;
        foreach (var all in alternatives)
        {
            bool met = true;
            foreach (ref readonly var demand in all.AsSpan())
                if (!(met = demand.IsMet(values))) break;
            if (met) return true;
        }
        return false;
    }

    /// <summary>Whether it is met by something that has changed since a frame.</summary>
    public bool HasBecomeTrue(float[] values, int[] changed, int since)
    {
        foreach (var all in alternatives)
        {
            bool met = true, isNew = false;
            foreach (ref readonly var demand in all.AsSpan())
            {
                met &= demand.IsMet(values);
                isNew |= changed[demand.Parameter] >= since;
            }
            if (met && isNew) return true;
        }
        return false;
    }

    static Clause ParseClause(string text, Func<string, int> find)
    {
        int sign = text.AsSpan(1).IndexOfAny("<>=!") + 1;
        if (sign == 0) return text[0] == '!' ? new(find(text[1..]), Test.Equals, 0) : new(find(text), Test.Differs, 0);
        var test = text[sign] switch { '<' => Test.Below, '>' => Test.Above, '=' => Test.Equals, _ => Test.Differs };
        return new(find(text[..sign].Trim()), test, float.Parse(text.AsSpan(sign + 1).TrimStart('='), CultureInfo.InvariantCulture));
    }
}
