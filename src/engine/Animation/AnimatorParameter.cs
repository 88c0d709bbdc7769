namespace Toybox;

/// <summary>A value by which play code steers an animator.</summary>
public readonly record struct AnimatorParameter(string Name, int Hash, AnimatorParameter.Kind Type, float Start = 0)
{
    public enum Kind : byte { Bool, Int, Float, Trigger }
}
