namespace Toybox.Toys;

/// <summary>A place on a toy where another fits.</summary>
/// <param name="On">The joint that it moves with; none for the toy itself.</param>
public sealed record Spot(SpotKind Kind, Vector3 At, Vector3 Angles = default, Joint? On = null, string? Called = null)
{
    public string Name => Called ?? Kind.ToString();
}
