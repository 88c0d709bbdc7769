namespace Toybox;

/// <summary>Parameter through which play code controls an animator.</summary>
/// <param name="Start">Initial value. Switches are 0 or 1.</param>
public readonly record struct AnimatorParameter(string Name, int Hash, AnimatorParameter.Kind Type, float Start = 0)
{
    public enum Kind : byte { Bool, Int, Float, Trigger }
}
