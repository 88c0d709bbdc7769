using Mobbi;

namespace Toybox.Toys.Thoughts;

/// <summary>
/// A thought or speech bubble: puffs rise from its object one after another, then a cloud with a picture in it. It faces the camera, and is
/// silent while its place is away. <see cref="ThoughtBubblePrefabs"/> makes them.
/// </summary>
public class PictureBubble : Component, IPointerClick
{
    /// <summary>It is drawn over other flat things.</summary>
    public const int SortingOrder = 50;

    /// <summary>Seconds from the start of one puff to that of the next, and seconds that each takes to grow.⧉2</summary>
    public float stepSeconds = .2f;
    public float growSeconds = .3f;

    /// <summary>Seconds that it swells before it pops.</summary>
    public float swellSeconds;

    /// <summary>Seconds from <see cref="Reveal"/> until it pops by itself; without, it stays.</summary>
    public float? lifeTime;

    public bool popsOnTap;

    public string? puffSound = "bubble_pop";
    public string? cloudSound = "bubble_pop";
    public string? popSound = "CloudPuff";

    /// <summary>The head that it goes along with, if it is not to hang on it.</summary>
    public Transform? followTarget;

    /// <summary>The large copy that a tap opens; see <see cref="ThoughtBubblePrefabs.WithLargeCopy"/>.</summary>
    public LargeBubble? largeCopy;

    internal Transform face = null!;
    internal Transform cloud = null!;
    internal Transform[] puffs = [];
    internal SpriteRenderer image = null!;
    internal Collider tapArea = null!;
    internal ParticleSystem burst = null!;
    internal float width;

    readonly RunToken change = new();
    TransitionData? place;
    Vector2 rise;
    int puffsInUse;
    float age;

    /// <summary>A finger has tapped the cloud. It can be tapped once it has grown.</summary>
    public event Action? Tapped;

    public event Action? Popped;

    /// <summary>From the start of its reveal until it pops or is hidden.</summary>
    public bool IsShown { get; private set; }

    public bool IsGrown => IsShown && tapArea.IsEnabled;

    /// <summary>The middle of the cloud. Toys that are hung here, at a z below zero, grow and vanish with it.</summary>
    public Transform Content { get; internal set; } = null!;

    /// <summary>Is fitted into the cloud, and into the large copy.</summary>
    public Texture? Picture
    {
        get => image.Texture;
        set
        {
            image.Texture = value;
            image.IsEnabled = value is not null;
            if (value is not null) image.Size = new Vector2(value.Width, value.Height) * FitScale(value);
        }
    }

    /// <summary>Lays out the chain anew.</summary>
    /// <param name="rise">From its object to the middle of the cloud, as the camera sees it.</param>
    /// <param name="puffCount">Fewer puffs than it has.</param>
    public void Arrange(Vector2 rise, int? puffCount = null)
    {
        this.rise = rise;
        puffsInUse = Math.Min(puffCount ?? puffs.Length, puffs.Length);
        cloud.LocalPosition = new(rise, 0);
        var edge = rise - rise.Normalized() * width * .42f;
        for (int i = 0; i < puffsInUse; i++)
        {
            // They set out sideways and bend upwards; the larger ones need more of the way.
            float way = MathF.Pow((i + .45f) / (puffsInUse + .15f), 1.25f);
            puffs[i].LocalPosition = new(edge.X * MathF.Pow(way, .75f), edge.Y * way, 0);
        }
    }

    /// <summary>Shows a picture, unless it is shown already: then only the picture changes.</summary>
    public void Show(Texture? texture)
    {
        Picture = texture;
        if (!IsShown) Reveal();
    }

    /// <summary>Grows anew from the first puff on. The routine ends when the cloud has grown, or when it is hidden before.</summary>
    public Coroutine Reveal()
    {
        Hide();
        IsShown = true;
        Object.IsActive = true;
        age = 0;
        Face();
        return Run(Rise(change.Next()));
    }

    /// <summary>Bursts into little clouds, and so does its large copy. Nothing happens while it is not shown.</summary>
    public void Pop()
    {
        if (!IsShown) return;
        tapArea.IsEnabled = false;
        IsShown = false;
        if (largeCopy is { IsOpen: true }) largeCopy.Burst();
        Run(SwellAndBurst(change.Next()));
        Popped?.Invoke();
    }

    /// <summary>Is gone at once and without a sound.</summary>
    public void Hide()
    {
        change.Cancel();
        tapArea.IsEnabled = false;
        IsShown = false;
        largeCopy.OrNull()?.Shut();
        face.Object.IsActive = true;
        cloud.Object.IsActive = false;
        foreach (var puff in puffs) puff.Object.IsActive = false;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsGrown) return;
        Tapped?.Invoke();
        HandleTap();
    }

    /// <summary>Pops, opens the large copy, or wobbles.</summary>
    protected virtual void HandleTap()
    {
        if (!IsShown) return;
        if (popsOnTap) Pop();
        else if (largeCopy is not null) largeCopy.Open();
        else Run(Grow(cloud, change.Next(), from: 1));
    }

    /// <summary>The cloud has its full size.</summary>
    protected virtual void HandleGrown() { }

    protected internal virtual void PlaySound(string? name)
    {
        if (name is not null && place is not { IsActiveScene: false }) Sound.Play(name, Transform);
    }

    protected override void OnCreated() => place = Object.Scene.FindAll<TransitionData>().FirstOrDefault();

    protected override void OnDisabled() => Hide();

    protected override void OnDestroyed() => largeCopy.OrNull()?.Object.Destroy();

    protected override void OnLateUpdate()
    {
        if (!IsShown) return;
        age += Time.Delta;
        Face();
        cloud.LocalPosition = new(rise.X, rise.Y + MathF.Sin(age * 1.7f) * .015f * width, 0);
        cloud.LocalAngles = new(0, 0, MathF.Sin(age * 1.1f) * 1.5f);
        if (age >= lifeTime) Pop();
    }

    float FitScale(Texture texture) => width * BubbleArt.PictureFraction / MathF.Max(texture.Width, texture.Height * 1.08f);

    void Face()
    {
        if (followTarget.IsAlive()) Transform.Position = followTarget.Position;
        if (Camera.Main is { } camera) face.Rotation = camera.Transform.Rotation;
    }

    IEnumerator<Wait> Rise(RunToken.RunOf run)
    {
        for (int i = 0; i < puffsInUse; i++)
        {
            PlaySound(puffSound);
            Run(Grow(puffs[i], run, from: 0));
            yield return Wait.Seconds(stepSeconds);
            if (!run.IsNewest) yield break;
        }
        PlaySound(cloudSound);
        yield return Wait.For(Grow(cloud, run, from: 0));
        if (!run.IsNewest) yield break;
        tapArea.IsEnabled = true;
        HandleGrown();
    }

    IEnumerator<Wait> Grow(Transform part, RunToken.RunOf run, float from)
    {
        part.Object.IsActive = true;
        float overshoot = from == 0 ? .45f : .12f;
        for (float time = 0; time < growSeconds - Numbers.Epsilon; time += Time.Delta)
        {
            float progress = time / growSeconds;
            part.LocalScale = new(float.Lerp(from, 1, progress) + overshoot * MathF.Sin(progress * MathF.PI));
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        part.LocalScale = Vector3.One;
    }

    IEnumerator<Wait> SwellAndBurst(RunToken.RunOf run)
    {
        float size = cloud.LocalScale.X;
        for (float time = 0; time < swellSeconds; time += Time.Delta)
        {
            cloud.LocalScale = new(size + .3f * time / swellSeconds);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        if (cloud.Object.IsActiveInHierarchy)
        {
            burst.Transform.Position = cloud.Position;
            burst.Play();
        }
        PlaySound(popSound);
        Hide();
    }
}
