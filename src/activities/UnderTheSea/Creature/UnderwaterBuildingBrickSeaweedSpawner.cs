namespace Mobbi.UnderTheSea;

/// <summary>Seaweed brick that grows as the player drags it out of the clump.</summary>
public sealed class UnderwaterBuildingBrickSeaweedSpawner : UnderwaterBuildingBrick
{
    public KeyframeCurve scaleAnimation = SeaEffects.GrowCurve;

    /// <summary>
    /// Visible part of the brick, which is the only part that grows. The holes stay in place, so that the brick fits on pegs straight away.
    /// </summary>
    public Transform look = null!;

    public override void ScaleSpawn() => Over(.5f, progress => look.LocalScale = new(scaleAnimation.Evaluate(progress)));
}
