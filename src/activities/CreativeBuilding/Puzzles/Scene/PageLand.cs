namespace Mobbi.CreativeBuilding;

/// <summary>
/// The land around one page. When the view comes near, its ground is drawn over that of the last page like a cloth, its skyline rises, and
/// its air is heard.
/// </summary>
sealed class PageLand : Component
{
    /// <summary>How much of it fills the picture until the next page is nearer.</summary>
    public const float Wide = 84;

    const float Turning = .45f;

    /// <summary>Two grounds at one height would flicker.</summary>
    const float Above = .05f;

    public Transform view = null!;

    /// <summary>Both hang on the page.</summary>
    public Transform ground = null!, skyline = null!;

    public SoundSource air = null!;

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
        if (opens) air.Volume = 0;
        yield return Over(Turning, progress =>
        {
            if (opens) ground.LocalPosition = new(side * Wide * (1 - Easing.Quadratic.Out(progress)), Above, 0);
            air.Volume = opens ? progress : 1 - progress;
            skyline.LocalScale = new(1, opens ? Easing.Back.Out(progress) : MathF.Max(1 - 3 * progress, 0), 1);
        }, asLongAs: () => opens == isOpen);
        if (opens == isOpen) Show(opens);
    }

    void Show(bool isShown)
    {
        ground.LocalPosition = default;
        skyline.LocalScale = Vector3.One;
        air.Volume = 1;
        if (!isShown) air.Stop();
        else if (!air.IsPlaying) air.Play();
        ground.Object.IsActive = isShown;
        skyline.Object.IsActive = isShown;
    }
}
