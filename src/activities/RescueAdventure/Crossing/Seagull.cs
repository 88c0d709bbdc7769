namespace Mobbi.RescueAdventure;

/// <summary>Bobs up and down on its way, and squawks at every touch, whatever it is about.</summary>
public sealed class Seagull : ScreenCrossingSeagull
{
    /// <summary>Seconds until it may come for the first time.</summary>
    const float FirstCheckDelay = 1;

    /// <summary>Units up and down, and how fast.⧉2</summary>
    const float BobAmplitude = .4f;
    const float Speed = 5;

    float height;

    protected override void OnStarted()
    {
        base.OnStarted();
        height = Transform.Position.Y;
        CallAfter(FirstCheckDelay, CheckForMove);
    }

    protected override void OnLateUpdate() =>
        Transform.Position = Transform.Position with { Y = height + BobAmplitude * MathF.Sin(Speed * (float)Time.Now) };

    protected override void OnTapped()
    {
        if (IsDoingAction) Squawk();
        else base.OnTapped();
    }
}
