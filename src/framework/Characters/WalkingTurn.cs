namespace Mobbi;

static class WalkingTurn
{
    // Turning speed of walking characters, in degrees per second.
    const float TurnSpeed = 540;

    /// <summary>Returns the rotation of a walking character after it has turned towards a target rotation for one frame.</summary>
    public static Quaternion GetRotationTowards(this Transform character, Quaternion target) =>
        character.Rotation.MoveToward(target, TurnSpeed * Time.Delta);
}
