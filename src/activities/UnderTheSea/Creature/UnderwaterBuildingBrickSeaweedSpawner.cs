namespace Mobbi.UnderTheSea;

/// <summary>The seaweed brick, which grows as it is pulled out of its clump.</summary>
public sealed class UnderwaterBuildingBrickSeaweedSpawner : UnderwaterBuildingBrick
{
    public KeyCurve scaleAnimation = SeaEffects.Grow;

    /// <summary>Only what is seen of it grows: its holes keep their places, so that it fits on pegs at once.</summary>
    public Transform look = null!;

    public override void ScaleSpawn() => Over(.5f, progress => look.LocalScale = new(scaleAnimation.Evaluate(progress)));
}
