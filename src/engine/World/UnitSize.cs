namespace Toybox;

/// <summary>Length of an object's local unit before any local scale is applied. Depends on the object's <see cref="Sizing"/>.</summary>
/// <param name="InWorld">Length in world units.</param>
/// <param name="InParent">Length in units of the parent.</param>
readonly record struct UnitSize(float InWorld, float InParent)
{
    public static UnitSize For(Sizing sizing, Transform? parent, Scene scene)
    {
        float parentUnit = parent?.UnitScale ?? 1;
        float unit = sizing switch { Sizing.Toy => scene.ToyScale, Sizing.Grid => 1, _ => parentUnit };
        return new(unit, unit / parentUnit);
    }
}
