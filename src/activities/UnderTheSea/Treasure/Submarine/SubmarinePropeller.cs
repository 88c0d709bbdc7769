namespace Mobbi.UnderTheSea;

/// <summary>Propeller of the submarine, with its bubbles and sound. Speeds are fractions of the maximum speed.</summary>
sealed class SubmarinePropeller(SubmarineController submarine)
{
    const float propellerSpeedMultiplier = 20;

    /// <summary>Propeller speed while the submarine is stationary.</summary>
    public const float IdleSpeed = .05f;

    readonly SmoothedSpeed speed = new(smoothTime: .1f);

    public float Speed => speed.Current;

    public float TargetSpeed { get => speed.Target; set => speed.Target = value; }

    public bool IsIdle => TargetSpeed <= IdleSpeed;

    public void Update()
    {
        speed.Update();
        submarine.propellerTransform.Rotate(z: -propellerSpeedMultiplier * Speed);
        foreach (var bubbles in submarine.bubbleEmitters) bubbles.Rate = 10 * Speed;
        var sound = submarine.propellerAudioSource;
        sound.Pitch = (submarine.pitchMultiplier - .5f) * Math.Clamp(Speed, 0, 1) + .5f;
        sound.Volume = MathF.Max(Speed - IdleSpeed, 0);
    }
}
