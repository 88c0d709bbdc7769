namespace Mobbi.SpaceShuttle;

/// <summary>State of an astronaut falling under normal gravity. An upside-down astronaut turns upright before landing.</summary>
public sealed class EarthFallingState() : FallingState(MobbiTottle.FacingCamera)
{
    protected override void HandleUpdate(float deltaTime)
    {
        float oldHeight = tottle.Transform.Position.Y - tottle.groundLevel;
        base.HandleUpdate(deltaTime);
        float newHeight = tottle.Transform.Position.Y - tottle.groundLevel;
        // The factor of 2 makes the rotation end before the fall.
        float progress = newHeight > 0 ? 2 * (1 - newHeight / oldHeight) : 1;
        tottle.Transform.Rotation = Blend.Lerp(tottle.Transform.Rotation, MobbiTottle.FacingCamera, progress);
    }
}
