namespace Mobbi.UnderTheSea;

/// <summary>A plant that sways in the current while the child is in its place.</summary>
public sealed class WavyUnderwaterItem : Component
{
    const float DegreesPerUnit = 30;
    const float LoopTime = 128;

    public TransitionData? transitionData;
    public Transform[] joints = [];

    /// <summary>How far it sways, how many joints a wave is long, and how fast that runs up the plant.⧉3</summary>
    public float amplitude = .25f;
    public float wavelength = 5;
    public float speed = 2;

    Coroutine? swelling;
    List<Renderer> renderers = [];
    float effectTime;
    float originalAmplitude;

    public bool IsCurrentScene => transitionData is null || TransitionSystem.Instance.OrNull() is not { } transitions
        || transitions.CurrentTransitionIndex == transitionData.order;

    /// <summary>In so many seconds it sways as far as it did at first.</summary>
    public void StartWaving(float duration) => ChangeAmplitude(originalAmplitude, duration);

    public void StopWaving(float duration) => ChangeAmplitude(0, duration);

    protected override void OnCreated()
    {
        effectTime = Chance.Range(0, 50f);
        originalAmplitude = amplitude;
    }

    protected override void OnStarted() => renderers = this.GetAllBelow<Renderer>();

    protected override void OnUpdate()
    {
        if (!IsCurrentScene) return;
        effectTime = (effectTime + Time.Delta) % LoopTime;
        if (!renderers.Exists(static renderer => renderer.IsVisible)) return;
        for (int i = 0; i < joints.Length; i++)
            joints[i].LocalAngles = new(DegreesPerUnit * amplitude * MathF.Sin(effectTime * speed - i * MathF.Tau / wavelength), 0, 0);
    }

    void ChangeAmplitude(float to, float duration)
    {
        float from = amplitude;
        Over(ref swelling, duration, progress => amplitude = Blend.Lerp(from, to, progress));
    }
}
