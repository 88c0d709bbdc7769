using System.Globalization;

namespace Toybox;

/// <summary>
/// Compiled condition of an animator state or transition: a list of alternatives, one of which must have all its clauses met.
/// </summary>
sealed class AnimatorCondition : ISharedOnCopy
{
    enum Test : byte { Above, Below, Equals, Differs }

    /// <summary>Comparison of an animator parameter, given by its index, with a constant.</summary>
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

    /// <summary>Empty condition, which is always met. However, <see cref="HasBecomeTrue"/> never returns true for it.</summary>
    public static readonly AnimatorCondition Always = new([]);

    readonly Clause[][] alternatives;

    AnimatorCondition(Clause[][] alternatives) => this.alternatives = alternatives;

    /// <summary>Returns the parameters used in a condition, and whether each one is compared with a number.</summary>
    public static IEnumerable<(string Name, bool IsNumber)> ParametersIn(string text)
    {
        foreach (string clause in text.Split(['|', ','], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            int? operatorStart = FindOperator(clause);
            yield return operatorStart is { } end ? (clause[..end].Trim(), true) : (clause.TrimStart('!'), false);
        }
    }

    /// <summary>Parses a condition such as "IsSitting, !IsIdle | WalkSpeed &gt; .1". A comma means "and", a vertical bar "or".</summary>
    /// <param name="findParameter">Returns the index of a parameter by its name.</param>
    public static AnimatorCondition Parse(string text, Func<string, int> findParameter)
    {
        string[] alternatives = text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return new([.. alternatives.Select(alternative => ParseAlternative(alternative, findParameter))]);
    }

    public bool IsMet(float[] values)
    {
        if (alternatives.Length == 0) return true;
        foreach (var clauses in alternatives)
            if (AreAllMet(clauses, values)) return true;
        return false;
    }

    /// <summary>
    /// Returns whether a recent change has made the condition true: all clauses of an alternative are met, and one of their parameters has
    /// changed since the given frame.
    /// </summary>
    /// <param name="changedFrames">Frame in which each parameter last changed, by parameter index.</param>
    public bool HasBecomeTrue(float[] values, int[] changedFrames, int sinceFrame)
    {
        foreach (var clauses in alternatives)
            if (AreAllMet(clauses, values) && HasAnyChanged(clauses, changedFrames, sinceFrame)) return true;
        return false;
    }

    static bool AreAllMet(Clause[] clauses, float[] values)
    {
        foreach (ref readonly var clause in clauses.AsSpan())
            if (!clause.IsMet(values)) return false;
        return true;
    }

    static bool HasAnyChanged(Clause[] clauses, int[] changedFrames, int sinceFrame)
    {
        foreach (ref readonly var clause in clauses.AsSpan())
            if (changedFrames[clause.Parameter] >= sinceFrame) return true;
        return false;
    }

    static Clause[] ParseAlternative(string text, Func<string, int> findParameter) =>
        [.. text.Split(',', StringSplitOptions.TrimEntries).Select(clause => ParseClause(clause, findParameter))];

    // Returns the index of the comparison operator in a clause, or null for a clause such as "IsSitting" or "!IsIdle".
    static int? FindOperator(string clause)
    {
        int index = clause.AsSpan(1).IndexOfAny("<>=!");
        return index < 0 ? null : index + 1;
    }

    static Clause ParseClause(string text, Func<string, int> findParameter)
    {
        if (FindOperator(text) is not { } operatorStart)
        {
            bool isNegated = text[0] == '!';
            return isNegated ? new(findParameter(text[1..]), Test.Equals, 0) : new(findParameter(text), Test.Differs, 0);
        }
        int parameter = findParameter(text[..operatorStart].Trim());
        var test = text[operatorStart] switch { '<' => Test.Below, '>' => Test.Above, '=' => Test.Equals, _ => Test.Differs };
        // The operators == and != have a second character.
        var number = text.AsSpan(operatorStart + 1).TrimStart('=');
        return new(parameter, test, float.Parse(number, CultureInfo.InvariantCulture));
    }
}
