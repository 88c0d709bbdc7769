namespace Mobbi.HomeSweetHome;

/// <summary>Tomato plant that grows another tomato with each tap. Once it is full, the next tap leaves only one tomato.</summary>
public sealed class TomatoGrowth_ROOM : AbstractTappable
{
    const float GrowSeconds = .5f;

    /// <summary>Tomatoes on the plant, from lowest to highest.</summary>
    public List<SceneObject> tomatoes = [];

    public ParticleSystem particles = null!;

    Coroutine? growing;

    /// <summary>Number of visible tomatoes on the plant.</summary>
    public int VisibleTomatoCount { get; private set; } = 1;

    protected override void OnStarted() => Show(1);

    protected override void HandleTap()
    {
        if (growing is { IsRunning: true }) return;
        if (VisibleTomatoCount == tomatoes.Count)
        {
            Sound.PlayIfIdle(SFX.hh_vine_shake_particles, Transform);
            Show(1);
        }
        else Restart(ref growing, Grow(tomatoes[VisibleTomatoCount]));
    }

    IEnumerator<Wait> Grow(SceneObject next)
    {
        particles.Transform.Position = next.Transform.Position;
        particles.Play();
        Sound.PlayIfIdle(SFX.hh_tomato_brick, Transform);
        Show(VisibleTomatoCount + 1);
        var size = next.Transform.LocalScale;
        yield return Over(GrowSeconds, progress => next.Transform.LocalScale = size * MathF.Max(Easing.Back.Out(progress), .05f));
    }

    /// <summary>Sets the number of visible tomatoes, counted from the lowest.</summary>
    void Show(int count)
    {
        VisibleTomatoCount = count;
        for (int i = 0; i < tomatoes.Count; i++) tomatoes[i].IsActive = i < count;
    }
}
