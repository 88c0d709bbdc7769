namespace Mobbi.UnderTheSea;

/// <summary>Plant that sways in the current while the player is in its sub-scene.</summary>
public sealed class WavyUnderwaterItem : Component
{
    const float DegreesPerUnit = 30;

    /// <summary>Approximate loop time of <see cref="effectTime"/>, in seconds. See <see cref="LoopTime"/>.</summary>
    const float TargetLoopTime = 128;

    public TransitionData? transitionData;
    public Transform[] joints = [];

    /// <summary>Amplitude of the plant's sway. At 1, each joint rotates by up to 30 degrees.</summary>
    public float amplitude = .25f;

    /// <summary>Length of the wave that travels up the plant, in joints.</summary>
    public float wavelength = 5;

    /// <summary>Angular frequency of the plant's sway, in radians per second.</summary>
    public float speed = 2;

    Coroutine? swelling;
    List<Renderer> renderers = [];
    float effectTime;
    float originalAmplitude;

    /// <summary>Whether the player is in the plant's sub-scene. Always true in play sets without sub-scenes.</summary>
    public bool IsCurrentScene
    {
        get
        {
            if (transitionData is null || TransitionSystem.Instance.AliveOrNull() is not { } transitions) return true;
            return transitions.CurrentTransitionIndex == transitionData.order;
        }
    }

    /// <summary>
    /// Loop time of the sway, in seconds. This is a whole number of waves, so that the plant does not jump when the loop restarts.
    /// </summary>
    float LoopTime => MathF.Max(1, MathF.Round(TargetLoopTime * speed / MathF.Tau)) * MathF.Tau / speed;

    /// <summary>Gradually restores the plant's original sway.</summary>
    /// <param name="duration">Duration of the change, in seconds.</param>
    public void StartWaving(float duration) => ChangeAmplitude(originalAmplitude, duration);

    /// <summary>Gradually stops the plant's sway.</summary>
    /// <inheritdoc cref="StartWaving"/>
    public void StopWaving(float duration) => ChangeAmplitude(0, duration);

    protected override void OnCreated()
    {
        effectTime = GameRandom.Range(0, 50f);
        originalAmplitude = amplitude;
    }

    protected override void OnStarted() => renderers = this.GetAllInChildren<Renderer>();

    protected override void OnUpdate()
    {
        if (!IsCurrentScene) return;
        effectTime = (effectTime + Time.Delta) % LoopTime;
        if (!renderers.Exists(static renderer => renderer.IsVisible)) return;
        for (int i = 0; i < joints.Length; i++)
        {
            float phase = effectTime * speed - i * MathF.Tau / wavelength;
            joints[i].LocalEulerAngles = new(DegreesPerUnit * amplitude * MathF.Sin(phase), 0, 0);
        }
    }

    void ChangeAmplitude(float targetAmplitude, float duration)
    {
        float startAmplitude = amplitude;
        Over(ref swelling, duration, progress => amplitude = Blend.Lerp(startAmplitude, targetAmplitude, progress));
    }
}
