namespace Mobbi.CreativeBuilding;

/// <summary>
/// Landscape of a single puzzle page. When the camera approaches, its ground slides over that of the previous page, its skyline rises, and
/// its ambient sound fades in.
/// </summary>
sealed class PageLandscape : Component
{
    /// <summary>Width of a page's landscape, in units. Fills the view until another page is nearer to the camera.</summary>
    public const float Width = 84;

    const float TransitionSeconds = .45f;

    /// <summary>Height of the sliding ground above that of the previous page, in units. Prevents z-fighting.</summary>
    const float GroundOffset = .05f;

    /// <summary>
    /// Distance of the rising skyline in front of that of the previous page, which is still sinking, in units. Prevents z-fighting.
    /// </summary>
    const float SkylineOffset = .5f;

    /// <summary>Camera rig, which moves the camera from page to page of the puzzle book.</summary>
    public Transform cameraRig = null!;

    /// <summary>Ground of the page's landscape, a child of the page.</summary>
    public Transform ground = null!;

    /// <summary>Skyline of the page's landscape, a child of the page.</summary>
    public Transform skyline = null!;

    public SoundSource ambience = null!;

    Vector3 skylinePosition;
    bool isOpen;

    /// <summary>Whether this is the page nearest to the camera.</summary>
    bool IsNearest => MathF.Abs(cameraRig.Position.X - Transform.Position.X) < FreeBuildLevelTransition.transitionDistance / 2f;

    protected override void OnStarted()
    {
        skylinePosition = skyline.LocalPosition;
        isOpen = IsNearest;
        SetVisible(isOpen);
    }

    void SetVisible(bool isShown)
    {
        ground.LocalPosition = default;
        skyline.LocalPosition = skylinePosition;
        skyline.LocalScale = Vector3.One;
        ambience.Volume = 1;
        if (!isShown) ambience.Stop();
        else if (!ambience.IsPlaying) ambience.Play();
        ground.Object.IsActive = isShown;
        skyline.Object.IsActive = isShown;
    }

    protected override void OnUpdate()
    {
        if (IsNearest == isOpen) return;
        isOpen = !isOpen;
        SetVisible(true);
        RunCoroutine(isOpen ? AnimateOpening() : AnimateClosing());
    }

    /// <summary>Coroutine that shows the page's landscape. Ends early if the page closes in the meantime.</summary>
    IEnumerator<Wait> AnimateOpening()
    {
        float side = MathF.Sign(Transform.Position.X - cameraRig.Position.X);
        ambience.Volume = 0;
        yield return Over(TransitionSeconds, progress =>
        {
            ground.LocalPosition = new(side * Width * (1 - Easing.Quadratic.Out(progress)), GroundOffset, 0);
            ambience.Volume = progress;
            skyline.LocalPosition = skylinePosition.Add(z: -SkylineOffset);
            skyline.LocalScale = new(1, Easing.Back.Out(progress), 1);
        }, asLongAs: () => isOpen);
        if (isOpen) SetVisible(true);
    }

    /// <summary>Coroutine that hides the page's landscape. Ends early if the page opens in the meantime.</summary>
    IEnumerator<Wait> AnimateClosing()
    {
        yield return Over(TransitionSeconds, progress =>
        {
            ambience.Volume = 1 - progress;
            float height = 1 - 3 * progress;
            skyline.Object.IsActive = height > 0;
            skyline.LocalScale = new(1, height, 1);
        }, asLongAs: () => !isOpen);
        if (!isOpen) SetVisible(false);
    }
}
