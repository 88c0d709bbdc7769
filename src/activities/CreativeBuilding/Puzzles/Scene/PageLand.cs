namespace Mobbi.CreativeBuilding;

/// <summary>
/// The land around one page. When the view comes near, its ground is drawn over that of the last page like a cloth, its skyline rises, and
/// its air is heard.
/// </summary>
sealed class PageLand : Component
{
    /// <summary>How much of it fills the picture until the next page is nearer.</summary>
    public const float Width = 84;

    const float TransitionSeconds = .45f;

    /// <summary>Two grounds at one height would flicker.</summary>
    const float GroundOffset = .05f;

    public Transform view = null!;

    /// <summary>Both hang on the page.⧉2</summary>
    public Transform ground = null!;
    public Transform skyline = null!;

    public SoundSource ambience = null!;

    bool isOpen;

    protected override void OnStarted()
    {
        isOpen = IsNearest;
        Show(isOpen);
    }

    protected override void OnUpdate()
    {
        if (IsNearest != isOpen) Run(Turn(!isOpen));
    }

    bool IsNearest => MathF.Abs(view.Position.X - Transform.Position.X) < FreeBuildLevelTransition.transitionDistance / 2f;

    IEnumerator<Wait> Turn(bool opens)
    {
        isOpen = opens;
        float side = MathF.Sign(Transform.Position.X - view.Position.X);
        Show(true);
        if (opens) ambience.Volume = 0;
        yield return Over(TransitionSeconds, progress =>
        {
            if (opens) ground.LocalPosition = new(side * Width * (1 - Easing.Quadratic.Out(progress)), GroundOffset, 0);
            ambience.Volume = opens ? progress : 1 - progress;
            skyline.LocalScale = new(1, opens ? Easing.Back.Out(progress) : MathF.Max(1 - 3 * progress, 0), 1);
        }, asLongAs: () => opens == isOpen);
        if (opens == isOpen) Show(opens);
    }

    void Show(bool isShown)
    {
        ground.LocalPosition = default;
        skyline.LocalScale = Vector3.One;
        ambience.Volume = 1;
        if (!isShown) ambience.Stop();
        else if (!ambience.IsPlaying) ambience.Play();
        ground.Object.IsActive = isShown;
        skyline.Object.IsActive = isShown;
    }
}
