namespace Mobbi.AirplaneAdventures;

/// <summary>Take-off and landing of the player's plane, with matching changes to the engine sound.</summary>
sealed class RunwayFlight(Airplane plane)
{
    const float Seconds = 1.8f;
    const float EngineVolume = .7f;

    // Pitch of the engine on the ground and in the sky, as playback speed factors.
    const float GroundPitch = 1;
    const float SkyPitch = 1.5f;

    Transform Transform => plane.Transform;

    SoundSource Engine => plane.flyLoopSfxSource;

    public void StartEngine()
    {
        Engine.Volume = EngineVolume;
        Engine.Play();
    }

    /// <summary>Animates the plane's climb from the runway to the depth of the stars.</summary>
    public Wait Climb()
    {
        const float Distance = 2;
        const float Height = 4.7f;
        const float Pitch = 16;
        var start = Transform.Position;
        float direction = plane.PlaneDirection;
        return plane.Over(Seconds, t =>
        {
            float lift = plane.takeOffArc.Evaluate(t);
            float z = Blend.Lerp(start.Z, Airplane.zFlyingOffset, lift);
            Transform.SetPose(new(start.X + Distance * direction * t, start.Y + Height * lift, z),
                Angle.Euler(-Pitch * TransformMath.GetHalfSine(t), 90 * direction, -90));
            Engine.Pitch = GroundPitch + (SkyPitch - GroundPitch) * t;
        });
    }

    /// <summary>Animates the plane's descent to its parking position, while it slows down.</summary>
    public void Descend(Action onLanded)
    {
        var start = Transform.Position;
        var end = plane.centerStartPosition.Position;
        var startRotation = Transform.Rotation;
        var parkedRotation = Angle.Euler(0, 90 * plane.PlaneDirection, -90);
        plane.Over(Seconds, t =>
        {
            plane.PlaneSpeed = Math.Clamp((1 - t) * Airplane.CruisingSpeed, Airplane.LandingSpeed, Airplane.CruisingSpeed);
            float y = Blend.Lerp(start.Y, end.Y, plane.landingArc.Evaluate(t));
            Transform.SetPose(new(float.Lerp(start.X, end.X, t), y, end.Z), Blend.Lerp(startRotation, parkedRotation, t));
            Engine.Pitch = SkyPitch - (SkyPitch - GroundPitch) * t;
            Engine.Volume = EngineVolume * (1 - t);
        }, onComplete: onLanded);
    }
}
