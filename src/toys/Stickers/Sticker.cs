using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Sticker on the background sheet of a <see cref="StickerGame"/>. The player can drag it, throw it off-screen, tap it to make it wiggle
/// and play its sound, or mirror it with a long press.
/// </summary>
public class Sticker : AbstractTouchable
{
    const float LiftedScale = 1.25f;
    const float ThrowSpeedFactor = 25;

    /// <summary>Rotation of a thrown sticker, in degrees per canvas unit of horizontal movement.</summary>
    const float RotationPerUnit = .025f;

    /// <summary>
    /// Name of the sticker's sound. For a number sticker, the English number word: the scene controller speaks the number.
    /// </summary>
    public string audio = "";

    /// <summary>Sounds for the sticker's wiggle. Each wiggle plays a random one, and lasts as long as the sound.</summary>
    public SoundClip[] clips = [];

    public bool mirrorable = true;

    /// <summary>Whether a mirrored sticker stays mirrored after a drag.</summary>
    public bool staysMirrored = true;

    Vector3 originalScale;
    Vector2 dragOffset;
    VelocityTracker fingerVelocity;

    /// <summary>Velocity of a thrown sticker, in canvas units per second. Null if the sticker has not been thrown.</summary>
    Vector2? throwVelocity;

    bool hasBeenDropped;
    Tweener? wiggle;

    /// <summary>Raised when the sticker starts to wiggle: after a tap, when it is first placed, or as a prompt.</summary>
    public event Action<Sticker>? OnReaction;

    /// <summary>Raised when a thrown sticker is completely off-screen.</summary>
    public event Action<Sticker>? OnThrownFromScreen;

    public StickerGame Game { get; set; } = null!;

    public bool IsBeingHoovered { get; set; }

    public bool IsBeingThrown => throwVelocity is not null;

    /// <summary>
    /// Whether the sticker is on the background sheet. False once it is thrown off-screen or sucked up by the vacuum cleaner.
    /// </summary>
    public bool IsOnSheet => !IsBeingHoovered && !IsBeingThrown;

    /// <summary>Resting scale of the sticker. The x component is negative if the sticker is mirrored.</summary>
    public Vector3 IdentityScale
    {
        get
        {
            if (!staysMirrored) return originalScale;
            return originalScale with { X = MathF.CopySign(originalScale.X, Transform.LocalScale.X) };
        }
    }

    bool IsOnScreen => this.Require<UiRect>().IsPartiallyVisible(Game.Camera);

    Vector2 Position
    {
        get => Transform.LocalPosition.AsVector2();
        set => Transform.LocalPosition = new(value, 0);
    }

    /// <summary>Makes the sticker wiggle to prompt the player. Has no effect if the sticker is leaving the sheet.</summary>
    public void Wiggle()
    {
        if (IsOnSheet) PlayReaction();
    }

    /// <summary>Makes the sticker wiggle the first time that it is placed on the sheet.</summary>
    public void HandlePlacement()
    {
        if (hasBeenDropped) return;
        hasBeenDropped = true;
        PlayReaction();
    }

    /// <summary>Ends any drag or wiggle of the sticker, and disables touches. Called when the sticker leaves the sheet.</summary>
    public void Disable()
    {
        wiggle?.CompleteNow();
        IsTouchable = false;
    }

    /// <summary>Stores the sticker's current scale as its resting scale.</summary>
    public void ResetOriginalScale() => originalScale = Transform.LocalScale;

    protected override void OnCreated()
    {
        base.OnCreated();
        ResetOriginalScale();
    }

    protected override void OnUpdate()
    {
        if (IsDragging) fingerVelocity.Update(Transform.LocalPosition);
        if (throwVelocity is { } velocity) FlyOn(velocity);
    }

    protected override void HandleTouchBegin(PointerEvent eventData) => Transform.MoveToFront();

    protected override void HandleTap() => PlayReaction();

    protected override void HandleLongPressBegin()
    {
        if (!mirrorable) return;
        touchInput.TouchData?.CanClick = false;
        Transform.LocalScale *= new Vector3(-1, 1, 1);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        fingerVelocity = new(Transform.LocalPosition);
        dragOffset = Position - (Game.GetSheetPoint(eventData) ?? Position);
        Transform.LocalScale = IdentityScale * LiftedScale;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (Game.GetSheetPoint(eventData) is { } point) Position = point + dragOffset;
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        var container = Game.stickerContainer.Transform;
        if (Transform.Parent != container) Transform.SetParent(container, keepWorld: true);
        if (!IsOnSheet) return;
        // Use the velocity of the finger, so that a finger that has come to rest does not throw the sticker.
        var stepPerFrame = fingerVelocity.Velocity.AsVector2() * Time.FrameSeconds;
        bool isThrown = stepPerFrame.Length() > Game.minThrowStep;
        if (isThrown || !IsOnScreen) LeaveScreen(stepPerFrame * ThrowSpeedFactor);
        else SettleOnSheet();
    }

    /// <summary>Places the released sticker on the sheet.</summary>
    void SettleOnSheet()
    {
        Transform.LocalScale = IdentityScale;
        Game.KeepInSight(this);
        HandlePlacement();
    }

    /// <summary>Plays a random sound for the sticker's wiggle.</summary>
    /// <returns>Duration of the wiggle, in seconds.</returns>
    protected virtual float PlayAudio()
    {
        if (clips.Length == 0) return 1;
        var clip = GameRandom.Pick(clips);
        Object.GetOrAdd<SoundSource>().PlayOneShot(clip);
        return (float)clip.Seconds;
    }

    /// <summary>Returns how much the sticker's scale changes at the start of a wiggle.</summary>
    /// <param name="direction">1 to grow first, -1 to shrink first.</param>
    protected virtual Vector3 WiggleScale(float direction) => new(.15f * direction, .15f * direction, 0);

    /// <summary>Throws the sticker with the given velocity, in canvas units per second. It flies on until it is off-screen.</summary>
    void LeaveScreen(Vector2 velocity)
    {
        throwVelocity = velocity;
        Disable();
    }

    void FlyOn(Vector2 velocity)
    {
        Position += velocity * Time.Delta;
        Transform.Rotate(z: velocity.X * Time.Delta * RotationPerUnit);
        if (!IsOnScreen) OnThrownFromScreen?.Invoke(this);
    }

    void PlayReaction()
    {
        OnReaction?.Invoke(this);
        // The end of the previous wiggle makes the sticker touchable.
        wiggle?.CompleteNow();
        IsTouchable = false;
        float seconds = PlayAudio();
        wiggle = StartWiggle(seconds).WhenEnded(() =>
        {
            if (IsOnSheet) IsTouchable = true;
        });
    }

    Tweener StartWiggle(float seconds)
    {
        const float MaxAngle = 10;
        float direction = GameRandom.Happens(.5f) ? 1 : -1;
        return Tweening.Sequence(this)
            .Append(Transform.PunchScale(WiggleScale(direction), seconds, vibrato: 5))
            .Join(Transform.PunchRotation(new(0, 0, MaxAngle * direction), .75f * seconds, vibrato: 7));
    }
}
