namespace Mobbi.SpaceShuttle;

/// <summary>Falls as at home. Whoever has tumbled in the air until now is upright again when the ground comes.</summary>
public sealed class EarthFallingState() : FallingState(MobbiTottle.FacingCamera)
{
    protected override void HandleUpdate(float deltaTime)
    {
        float height = tottle.Transform.Position.Y - tottle.groundLevel;
        base.HandleUpdate(deltaTime);
        float left = tottle.Transform.Position.Y - tottle.groundLevel;
        // Twice as soon as it falls, so that the last bit is slow.
        float progress = left > 0 ? 2 * (1 - left / height) : 1;
        tottle.Transform.Rotation = Blend.Lerp(tottle.Transform.Rotation, MobbiTottle.FacingCamera, progress);
    }
}
