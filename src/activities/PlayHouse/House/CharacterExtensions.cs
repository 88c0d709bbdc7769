namespace Mobbi.PlayHouse;

/// <summary>Extension methods for the animations and positions of characters in the house.</summary>
static class CharacterExtensions
{
    /// <summary>
    /// Starts a character's animation, even while the character is returning to its idle animation. Skips the animation if it cannot start
    /// within 0.2 seconds.
    /// </summary>
    public static void StartNow(this AbstractCharacter character, string trigger)
    {
        character.animator.ResetTrigger("Idle");
        character.SetTriggerBriefly(trigger, resetAfter: .2f);
    }

    /// <summary>
    /// Whether a character is more than one unit above a collider on a physics layer, such as the mattress. The height is measured at the z
    /// coordinate of the given snap peg, because a dragged character can be in front of the furniture.
    /// </summary>
    public static bool IsHighAbove(this Animal character, int layer, BaseSnapPeg peg)
    {
        var origin = character.SnapHole!.Transform.Position with { Z = peg.Transform.Position.Z };
        return Toybox.Physics.RayCast(new(origin, -Vector3.UnitY), maxDistance: 10, 1u << layer) is { Distance: > 1 };
    }
}
