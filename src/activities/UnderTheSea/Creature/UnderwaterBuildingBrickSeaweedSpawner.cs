namespace Mobbi.UnderTheSea;

/// <summary>Component for a seaweed brick that grows while the player drags it out of its clump.</summary>
public sealed class UnderwaterBuildingBrickSeaweedSpawner : UnderwaterBuildingBrick
{
    public KeyframeCurve scaleAnimation = SeaEffects.GrowCurve;

    /// <summary>
    /// Visible part of the brick, the only part that grows. The holes keep their positions, so that the brick fits on pegs immediately.
    /// </summary>
    public Transform look = null!;

    public override void ScaleSpawn() => Over(.5f, progress => look.LocalScale = new(scaleAnimation.Evaluate(progress)));
}
