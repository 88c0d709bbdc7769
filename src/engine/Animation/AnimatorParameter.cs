using System.Globalization;

namespace Toybox;

/// <summary>Animator parameter, which game code sets to control the animation.</summary>
/// <param name="InitialValue">Initial value. Booleans and triggers are 0 or 1.</param>
public readonly record struct AnimatorParameter(string Name, int Hash, AnimatorParameter.Kind Type, float InitialValue = 0)
{
    public enum Kind : byte { Bool, Int, Float, Trigger }

    /// <summary>Parses a parameter declaration: a name with an optional initial value, such as "Speed = 1".</summary>
    internal static AnimatorParameter Parse(string declaration, Kind kind)
    {
        int equalsSign = declaration.IndexOf('=');
        string name = (equalsSign < 0 ? declaration : declaration[..equalsSign]).Trim();
        float initialValue = equalsSign < 0 ? 0 : float.Parse(declaration.AsSpan(equalsSign + 1), CultureInfo.InvariantCulture);
        return new(name, Animator.Hash(name), kind, initialValue);
    }
}
