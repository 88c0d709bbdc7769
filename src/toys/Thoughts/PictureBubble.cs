using Mobbi;

namespace Toybox.Toys.Thoughts;

/// <summary>
/// Thought or speech bubble with a picture. Small puffs appear one after another, followed by a cloud with the picture. The bubble faces
/// the camera, and is silent while its scene is inactive. To create a bubble, use <see cref="ThoughtBubblePrefabs"/>.
/// </summary>
public class PictureBubble : Component, IPointerClick
{
    /// <summary>Sorting order of thought and speech bubbles. Draws them in front of other sprites.</summary>
    public const int SortingOrder = 50;

    /// <summary>Delay between the puffs of the thought bubble as they appear, in seconds.</summary>
    public float puffInterval = .2f;

    /// <summary>Time that each puff and the cloud of the thought bubble take to grow to full size, in seconds.</summary>
    public float growSeconds = .3f;

    /// <summary>Time for which the thought bubble swells before it bursts, in seconds.</summary>
    public float swellSeconds;

    /// <summary>
    /// Time after <see cref="Reveal"/> at which the bubble pops by itself, in seconds. Null to show it until it is hidden.
    /// </summary>
    public float? lifeTime;

    public bool popsOnTap;

    /// <summary>Whether the bubble can already be tapped while its cloud is growing.</summary>
    public bool isTappableWhileGrowing;

    public string? puffSound = "bubble_pop";
    public string? cloudSound = "bubble_pop";
    public string? popSound = "CloudPuff";

    /// <summary>Transform that the bubble follows, such as a head. Null if it only moves with its parent.</summary>
    public Transform? followTarget;

    /// <summary>
    /// Enlarged copy that opens when the bubble is tapped, or null. See <see cref="ThoughtBubblePrefabs.AddLargeCopy"/>.
    /// </summary>
    public LargeBubble? largeCopy;

    internal Transform face = null!;
    internal Transform cloud = null!;
    internal PuffChain puffs = new([]);
    internal SpriteRenderer image = null!;
    internal Collider tapArea = null!;
    internal ParticleSystem burst = null!;
    internal float width;

    readonly GenerationCounter animationGeneration = new();
    TransitionData? transitionData;
    Vector2 cloudOffset;
    float age;

    /// <summary>
    /// Raised when the bubble's cloud is tapped. Taps are ignored until the cloud has its full size, unless
    /// <see cref="isTappableWhileGrowing"/> is set.
    /// </summary>
    public event Action? Tapped;

    public event Action? Popped;

    /// <summary>Whether the thought or speech bubble is visible, including while it is growing.</summary>
    public bool IsShown { get; private set; }

    public bool IsFullyOpen { get; private set; }

    /// <summary>
    /// Parent for objects in the bubble, at the centre of its cloud. They appear and disappear with the cloud. Give them a negative z
    /// position to place them in front of it.
    /// </summary>
    public Transform Content { get; internal set; } = null!;

    /// <summary>Picture in the bubble and its enlarged copy, scaled to fit. Null for none.</summary>
    public Texture? Picture
    {
        get => image.Texture;
        set
        {
            image.Texture = value;
            image.IsEnabled = value is not null;
            if (value is not null) image.Size = new Vector2(value.Width, value.Height) * GetFitScale(value);
        }
    }

    /// <summary>Positions the bubble's cloud, and the puffs that lead to it.</summary>
    /// <param name="cloudOffset">Offset from the bubble's object to the centre of the cloud, as seen by the camera.</param>
    /// <param name="puffCount">Number of puffs to show, or null for all.</param>
    public void ArrangePuffs(Vector2 cloudOffset, int? puffCount = null)
    {
        this.cloudOffset = cloudOffset;
        cloud.LocalPosition = new(cloudOffset, 0);
        var cloudEdge = cloudOffset - cloudOffset.Normalized() * width * .42f;
        puffs.Arrange(cloudEdge, puffCount);
    }

    /// <summary>Sets the picture in the thought or speech bubble, and reveals the bubble if it is hidden.</summary>
    public void Show(Texture? texture)
    {
        Picture = texture;
        if (!IsShown) Reveal();
    }

    /// <summary>
    /// Reveals the bubble: first the puffs, then the cloud. The coroutine ends when the cloud has grown to full size, or when the bubble is
    /// hidden before that.
    /// </summary>
    public Coroutine Reveal()
    {
        Hide();
        IsShown = true;
        Object.IsActive = true;
        age = 0;
        FaceCamera();
        return RunCoroutine(ShowPuffsAndCloud(animationGeneration.StartNew()));
    }

    /// <summary>
    /// Bursts the thought or speech bubble and its enlarged copy into small clouds. Has no effect if the bubble is hidden.
    /// </summary>
    public void Pop()
    {
        if (!IsShown) return;
        tapArea.IsEnabled = false;
        IsShown = false;
        IsFullyOpen = false;
        if (largeCopy is { IsOpen: true }) largeCopy.Burst();
        RunCoroutine(SwellAndBurst(animationGeneration.StartNew()));
        Popped?.Invoke();
    }

    /// <summary>Hides the thought or speech bubble immediately, without an animation or sound.</summary>
    public void Hide()
    {
        animationGeneration.Cancel();
        tapArea.IsEnabled = false;
        IsShown = false;
        IsFullyOpen = false;
        largeCopy.AliveOrNull()?.CloseImmediately();
        face.Object.IsActive = true;
        cloud.Object.IsActive = false;
        puffs.Hide();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!tapArea.IsEnabled) return;
        Tapped?.Invoke();
        HandleTap();
    }

    /// <summary>
    /// Called when the bubble's cloud is tapped. Depending on the bubble's settings, pops the bubble, opens its enlarged copy, or makes the
    /// cloud wobble.
    /// </summary>
    protected virtual void HandleTap()
    {
        if (!IsShown) return;
        if (popsOnTap) Pop();
        else if (largeCopy is not null) largeCopy.Open();
        else RunCoroutine(Wobble(cloud, animationGeneration.StartNew()));
    }

    /// <summary>Called when the thought bubble has grown to full size.</summary>
    protected virtual void HandleOpened() { }

    protected internal virtual void PlaySound(string? name)
    {
        bool isSceneActive = transitionData?.IsActiveScene ?? true;
        if (name is not null && isSceneActive) Sound.Play(name, Transform);
    }

    protected override void OnCreated() => transitionData = Object.Scene.FindAll<TransitionData>().FirstOrDefault();

    protected override void OnDisabled() => Hide();

    protected override void OnDestroyed() => largeCopy.AliveOrNull()?.Object.Destroy();

    protected override void OnLateUpdate()
    {
        if (!IsShown) return;
        age += Time.Delta;
        FaceCamera();
        Bob();
        if (age >= lifeTime) Pop();
    }

    // Idle animation of the cloud, which bobs up and down and rolls from side to side.
    void Bob()
    {
        // The speeds are in radians per second, the height is relative to the width of the cloud, and the angle is in degrees.
        const float BobSpeed = 1.7f, RelativeBobHeight = .015f;
        const float RollSpeed = 1.1f, MaxRoll = 1.5f;
        float offsetY = MathF.Sin(age * BobSpeed) * RelativeBobHeight * width;
        cloud.LocalPosition = new(cloudOffset.X, cloudOffset.Y + offsetY, 0);
        cloud.LocalEulerAngles = new(0, 0, MathF.Sin(age * RollSpeed) * MaxRoll);
    }

    float GetFitScale(Texture texture) => width * BubbleArt.PictureFraction / MathF.Max(texture.Width, texture.Height * 1.08f);

    void FaceCamera()
    {
        if (followTarget.IsAlive()) Transform.Position = followTarget.Position;
        if (Camera.Main is { } camera) face.Rotation = camera.Transform.Rotation;
    }

    IEnumerator<Wait> ShowPuffsAndCloud(GenerationCounter.Generation generation)
    {
        for (int i = 0; i < puffs.Count; i++)
        {
            PlaySound(puffSound);
            RunCoroutine(Grow(puffs[i], generation));
            yield return Wait.Seconds(puffInterval);
            if (!generation.IsCurrent) yield break;
        }
        PlaySound(cloudSound);
        tapArea.IsEnabled = isTappableWhileGrowing;
        yield return Wait.For(Grow(cloud, generation));
        if (!generation.IsCurrent) yield break;
        tapArea.IsEnabled = true;
        IsFullyOpen = true;
        HandleOpened();
    }

    IEnumerator<Wait> Grow(Transform part, GenerationCounter.Generation generation) =>
        Scale(part, generation, from: 0, overshoot: .45f);

    IEnumerator<Wait> Wobble(Transform part, GenerationCounter.Generation generation) =>
        Scale(part, generation, from: 1, overshoot: .12f);

    IEnumerator<Wait> Scale(Transform part, GenerationCounter.Generation generation, float from, float overshoot)
    {
        part.Object.IsActive = true;
        for (float time = 0; time < growSeconds - Numbers.Epsilon; time += Time.Delta)
        {
            float progress = time / growSeconds;
            part.LocalScale = new(float.Lerp(from, 1, progress) + overshoot * MathF.Sin(progress * MathF.PI));
            yield return Wait.NextFrame;
            if (!generation.IsCurrent) yield break;
        }
        part.LocalScale = Vector3.One;
    }

    IEnumerator<Wait> SwellAndBurst(GenerationCounter.Generation generation)
    {
        const float ScaleGain = .3f;
        float initialScale = cloud.LocalScale.X;
        for (float time = 0; time < swellSeconds; time += Time.Delta)
        {
            cloud.LocalScale = new(initialScale + ScaleGain * time / swellSeconds);
            yield return Wait.NextFrame;
            if (!generation.IsCurrent) yield break;
        }
        if (cloud.Object.IsActiveInHierarchy) PlayBurst();
        PlaySound(popSound);
        Hide();
    }

    void PlayBurst()
    {
        burst.Transform.Position = cloud.Position;
        burst.Play();
    }
}
