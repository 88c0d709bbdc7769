namespace Toybox;

/// <summary>Parameter through which game code controls an animator.</summary>
/// <param name="InitialValue">Initial value. Booleans and triggers are 0 or 1.</param>
public readonly record struct AnimatorParameter(string Name, int Hash, AnimatorParameter.Kind Type, float InitialValue = 0)
{
    public enum Kind : byte { Bool, Int, Float, Trigger }
}
