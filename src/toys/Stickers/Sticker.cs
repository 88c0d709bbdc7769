using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// A sticker on the sheet. It is dragged about, wiggles and sounds at a tap and when it first lands, turns round under a long press, and
/// flies off when it is flung.
/// </summary>
public class Sticker : AbstractTouchable
{
    const float LiftedScale = 1.25f;
    const float ThrowSpeedFactor = 25;
    const float RotationPerUnit = .025f;

    /// <summary>What it sounds like: a name, or a number word that the scene's controller says.</summary>
    public string audio = "";

    /// <summary>One of them plays at each wiggle, which lasts as long.</summary>
    public SoundClip[] clips = [];

    public bool mirrorable = true;

    /// <summary>Off for one that faces its first way again as soon as it is dragged.</summary>
    public bool staysMirrored = true;

    Vector3 originalScale;
    Vector2 dragOffset;
    Vector2 velocity;
    VelocityTracker hand;
    bool hasBeenDropped;
    Tweener? wiggle;

    /// <summary>It begins to wiggle: after a tap, when it first lands, or to invite the child.</summary>
    public event Action<Sticker>? OnReaction;

    /// <summary>Nothing of it is in the picture any more.</summary>
    public event Action<Sticker>? OnThrownFromScreen;

    public StickerGame Game { get; set; } = null!;

    public bool IsBeingHoovered { get; set; }

    public bool IsBeingThrown { get; private set; }

    /// <summary>Neither flung nor vacuumed.</summary>
    public bool IsOnSheet => !IsBeingHoovered && !IsBeingThrown;

    /// <summary>Its size at rest, facing the way in which it faces now.</summary>
    public Vector3 IdentityScale =>
        staysMirrored ? originalScale with { X = MathF.CopySign(originalScale.X, Transform.LocalScale.X) } : originalScale;

    Vector2 Position
    {
        get => Transform.LocalPosition.AsVector2();
        set => Transform.LocalPosition = new(value, 0);
    }

    /// <summary>Wiggles, unless it is on its way off.</summary>
    public void Signal()
    {
        if (IsOnSheet) React();
    }

    /// <summary>The first time that it comes to lie on the sheet it wiggles.</summary>
    public void HandlePlacement()
    {
        if (hasBeenDropped) return;
        hasBeenDropped = true;
        React();
    }

    /// <summary>Takes it out of play: it ends a drag and a wiggle, and answers no finger any more.</summary>
    public void Disable()
    {
        wiggle?.Finish();
        IsTouchable = false;
    }

    /// <summary>Takes its scale of now for the one that it has at rest.</summary>
    public void ResetOriginalScale() => originalScale = Transform.LocalScale;

    protected override void OnCreated()
    {
        base.OnCreated();
        ResetOriginalScale();
    }

    protected override void OnUpdate()
    {
        if (IsDragging) hand.Update(Transform.LocalPosition);
        if (!IsBeingThrown) return;
        Position += velocity * Time.Delta;
        Transform.Rotate(z: velocity.X * Time.Delta * RotationPerUnit);
        if (!this.Require<UiRect>().IsPartiallyVisible(Game.Camera)) OnThrownFromScreen?.Invoke(this);
    }

    protected override void HandleTouchBegin(PointerEvent eventData) => Transform.MoveToFront();

    protected override void HandleTap() => React();

    protected override void HandleLongPressBegin()
    {
        if (!mirrorable) return;
        touchInput.TouchData?.CanClick = false;
        Transform.LocalScale *= new Vector3(-1, 1, 1);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        hand = new(Transform.LocalPosition);
        dragOffset = Position - (Game.SheetPointOf(eventData) ?? Position);
        Transform.LocalScale = IdentityScale * LiftedScale;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (Game.SheetPointOf(eventData) is { } point) Position = point + dragOffset;
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (Transform.Parent != Game.stickerContainer.Transform) Transform.SetParent(Game.stickerContainer.Transform, keepWorld: true);
        if (!IsOnSheet) return;
        // Where the hand has come to rest, it has flung nothing, however long its last step was.
        velocity = hand.Velocity.AsVector2() * Time.Step;
        // Let go beside the picture, it is gone as well.
        if (velocity.Length() > Game.flingStep || !this.Require<UiRect>().IsPartiallyVisible(Game.Camera))
        {
            IsBeingThrown = true;
            velocity *= ThrowSpeedFactor;
            Disable();
            return;
        }
        Transform.LocalScale = IdentityScale;
        Game.KeepInSight(this);
        HandlePlacement();
    }

    /// <returns>How many seconds it wiggles.</returns>
    protected virtual float PlayAudio()
    {
        if (clips.Length == 0) return 1;
        var clip = Chance.Pick(clips);
        Object.GetOrAdd<SoundSource>().PlayOneShot(clip);
        return (float)clip.Seconds;
    }

    /// <summary>By how much it swells at first, or shrinks for a way of -1.</summary>
    protected virtual Vector3 WiggleScale(float way) => new(.15f * way, .15f * way, 0);

    void React()
    {
        OnReaction?.Invoke(this);
        IsTouchable = false;
        float seconds = PlayAudio();
        float way = Chance.Happens(.5f) ? 1 : -1;
        wiggle?.Finish();
        wiggle = Tweening.Sequence(this)
            .Append(Transform.PunchScale(WiggleScale(way), seconds, 5))
            .Join(Transform.PunchRotation(new(0, 0, 10 * way), .75f * seconds, 7))
            .WhenKilled(() =>
            {
                if (IsOnSheet) IsTouchable = true;
            });
    }
}
