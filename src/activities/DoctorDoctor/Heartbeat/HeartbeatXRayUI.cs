using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Large X-ray view of the patient in the X-ray box. The player moves an X-ray lens over it to find a swallowed toy in one of ten places.
/// </summary>
sealed class HeartbeatXRayUI : Component
{
    public const string xrayLoopStart = "heartbeat_xray_inspection_loop_start";
    public const string xrayLoopStop = "heartbeat_xray_inspection_loop_stop";

    public UiRect viewTransform = null!;
    public HeartbeatXRayViewer handHeldViewer = null!;
    public XRaySprites[] xRaySprites = [];
    public PropSprite[] propSprites = [];
    public UiImage humanImage = null!;

    /// <summary>Image of the patient's skeleton inside the X-ray lens.</summary>
    public UiImage skeletonImage = null!;

    /// <summary>Image of the swallowed toy inside the X-ray lens.</summary>
    public UiImage propImage = null!;

    public MobbiTouchInput xRayImage = null!;
    public ParticleSystem poofParticles = null!;

    /// <summary>Possible positions of the swallowed toy, relative to the centre of the patient's picture, in canvas units.</summary>
    public Vector2[] possibleLocations = PropLocations.All;

    public Vector2 viewerStartPosition = new(-525, 525);

    CharacterId characterId;
    Coroutine? scaling;
    Coroutine? successDelay;

    /// <summary>Raised when the player has found the swallowed toy. The argument is the patient.</summary>
    public event Action<CharacterId>? OnSuccess;

    public bool IsShowing { get; private set; }

    public void Show(CharacterId characterId, HeartbeatSceneController.Ailment ailmentId)
    {
        this.characterId = characterId;
        IsShowing = true;
        Room.PlayAudio("heartbeat_xray_on");
        ShowPatient();
        HideToyInPatient(ailmentId);
        viewTransform.SetShown(true);
        ResetViewer();
        handHeldViewer.Position = viewerStartPosition;
        Over(ref scaling, seconds: .5f, t => viewTransform.SetScale(Easing.Back.Out(t)),
            onComplete: () => handHeldViewer.SetTarget(propImage.Rect, ailmentId));
    }

    public void Hide()
    {
        if (!IsShowing) return;
        IsShowing = false;
        Room.PlayAudio("heartbeat_xray_complete");
        successDelay?.Stop();
        handHeldViewer.CancelDrag();
        handHeldViewer.EndSearch();
        float startScale = viewTransform.GetScale();
        Over(ref scaling, seconds: .5f, t => viewTransform.SetScale(startScale * (1 - Easing.Back.In(t))),
            onComplete: () => viewTransform.SetShown(false));
    }

    public void SignalForAttention()
    {
        ResetViewer();
        handHeldViewer.Transform.PunchScale(new(.25f), seconds: 1, vibrato: 6);
        Room.PlayAudio(AudioId.Prompt);
    }

    protected override void OnCreated()
    {
        handHeldViewer.OnSuccess += HandleSuccess;
        handHeldViewer.OnDragBegin += (_, _) =>
        {
            Room.PlayAudio(xrayLoopStart);
            Room.CancelTimeout();
            ResetViewer();
        };
        handHeldViewer.OnDragEnd += (_, _) =>
        {
            Sound.RaiseEvent(xrayLoopStop);
            Room.ResetTimeout();
        };
        xRayImage.AddTapHandler(HandlePictureTap);
        handHeldViewer.Object.GetOrAdd<MobbiTouchInput>().AddTapHandler(HandleViewerTap);
    }

    void ShowPatient()
    {
        var patient = xRaySprites.First(sprites => sprites.Id == characterId);
        humanImage.Texture = patient.Flesh;
        skeletonImage.Texture = patient.Skeleton;
    }

    void HideToyInPatient(HeartbeatSceneController.Ailment ailment)
    {
        propImage.Texture = propSprites.First(sprite => sprite.Id == ailment).Prop;
        propImage.Rect.AnchoredPosition = GameRandom.Pick(possibleLocations);
        propImage.SetShown(true);
    }

    void ResetViewer()
    {
        Tweening.Kill(handHeldViewer.Transform);
        handHeldViewer.SetScale(1);
    }

    /// <summary>Moves the X-ray lens to the pointer, unless another finger is dragging the lens or the view is closing.</summary>
    void HandlePictureTap(PointerEvent pointer)
    {
        if (!IsShowing || handHeldViewer.IsDragging) return;
        if (viewTransform.PixelToLocal(pointer.Position) is not { } tapPosition) return;
        Room.PlayResponse(AudioId.Jump);
        ResetViewer();
        handHeldViewer.Transform.MoveLocalTo(new Vector3(handHeldViewer.ClampToPicture(tapPosition), 0), seconds: .5f);
    }

    /// <summary>
    /// Moves the X-ray lens to the pointer, so that the player can tap a toy that shows at the edge of the lens. A lens that is already
    /// over the toy stays there.
    /// </summary>
    void HandleViewerTap(PointerEvent pointer)
    {
        if (!handHeldViewer.IsOverTarget) HandlePictureTap(pointer);
        handHeldViewer.Transform.PunchScale(new(.1f), seconds: .4f, vibrato: 5);
    }

    void HandleSuccess(Vector2 position)
    {
        poofParticles.Transform.LocalPosition = new(position, poofParticles.Transform.LocalPosition.Z);
        poofParticles.Play();
        Room.PlayAudio("star_appear");
        After(ref successDelay, seconds: .75f, () => OnSuccess?.Invoke(characterId));
    }

    /// <summary>Textures of a patient for the X-ray view: the normal appearance and the skeleton.</summary>
    public sealed record XRaySprites(CharacterId Id, Texture Flesh, Texture Skeleton);

    /// <summary>X-ray texture for a type of swallowed toy.</summary>
    public sealed record PropSprite(HeartbeatSceneController.Ailment Id, Texture Prop);

    public static class PropLocations
    {
        public static readonly Vector2 Hair = new(0, 485);
        public static readonly Vector2 RightPocket = new(-164, -147);
        public static readonly Vector2 LeftPocket = new(167, -147);
        public static readonly Vector2 LeftShoulder = new(100, 85);
        public static readonly Vector2 RightShoulder = new(-125, 85);
        public static readonly Vector2 Chest = new(0, 10);
        public static readonly Vector2 LeftLeg = new(200, -285);
        public static readonly Vector2 RightLeg = new(-200, -285);
        public static readonly Vector2 LeftShoe = new(200, -460);
        public static readonly Vector2 RightShoe = new(-200, -460);

        public static Vector2[] All =>
            [Hair, RightPocket, LeftPocket, LeftShoulder, RightShoulder, Chest, LeftLeg, RightLeg, LeftShoe, RightShoe];
    }
}
