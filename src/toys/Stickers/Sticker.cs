using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Sticker on the background sheet of a <see cref="StickerGame"/>. The player can drag it or throw it off the screen. A tap makes it wiggle
/// and play its sound, and a long press mirrors it.
/// </summary>
public class Sticker : AbstractTouchable
{
    const float LiftedScale = 1.25f;
    const float ThrowSpeedFactor = 25;

    /// <summary>Rotation of a thrown sticker for each canvas unit that it moves sideways, in degrees.</summary>
    const float RotationPerUnit = .025f;

    /// <summary>
    /// Name of the sticker's sound. For a number sticker, the English number word, which the controller of the scene speaks.
    /// </summary>
    public string audio = "";

    /// <summary>Sounds of the sticker's wiggle, of which a random one is played each time. The wiggle lasts as long as the sound.</summary>
    public SoundClip[] clips = [];

    public bool mirrorable = true;

    /// <summary>Whether the sticker keeps its mirrored state after a drag.</summary>
    public bool staysMirrored = true;

    Vector3 originalScale;
    Vector2 dragOffset;
    VelocityTracker fingerVelocity;

    /// <summary>Velocity of a thrown sticker in canvas units per second, or null if the sticker has not been thrown.</summary>
    Vector2? throwVelocity;

    bool hasBeenDropped;
    Tweener? wiggle;

    /// <summary>
    /// Raised when the sticker starts to wiggle. This happens after a tap, when it is first placed, and to attract attention.
    /// </summary>
    public event Action<Sticker>? OnReaction;

    /// <summary>Raised when a thrown sticker is completely off the screen.</summary>
    public event Action<Sticker>? OnThrownFromScreen;

    public StickerGame Game { get; set; } = null!;

    public bool IsBeingHoovered { get; set; }

    public bool IsBeingThrown => throwVelocity is not null;

    /// <summary>Whether the sticker is on the background sheet, and neither being thrown off the screen nor being sucked up.</summary>
    public bool IsOnSheet => !IsBeingHoovered && !IsBeingThrown;

    /// <summary>Scale of the sticker at rest. Negative in x if the sticker is mirrored.</summary>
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

    /// <summary>Makes the sticker wiggle to attract the player's attention. Has no effect if the sticker is leaving the sheet.</summary>
    public void Wiggle()
    {
        if (IsOnSheet) PlayReaction();
    }

    /// <summary>Makes the sticker wiggle when it is placed on the sheet for the first time.</summary>
    public void HandlePlacement()
    {
        if (hasBeenDropped) return;
        hasBeenDropped = true;
        PlayReaction();
    }

    /// <summary>Ends a drag or a wiggle of the sticker, and disables touches. Called when the sticker leaves the sheet.</summary>
    public void Disable()
    {
        wiggle?.CompleteNow();
        IsTouchable = false;
    }

    /// <summary>Stores the sticker's current scale as its scale at rest.</summary>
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

    /// <summary>Puts the released sticker on the sheet.</summary>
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

    /// <summary>Returns the additional scale of the sticker at the start of a wiggle.</summary>
    /// <param name="direction">1 to grow first, -1 to shrink first.</param>
    protected virtual Vector3 WiggleScale(float direction) => new(.15f * direction, .15f * direction, 0);

    /// <summary>Moves the thrown sticker on in the direction of the finger until it is off the screen.</summary>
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
