using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Feedback for the end of a drag. An object that has arrived at a seat, in a hand or at another place makes a soft sound, as does one that
/// lands after a fall, unless it makes a sound of its own.
/// </summary>
sealed class DropFeedback(PointerEvent pointer)
{
    /// <summary>ID of the sound of an object that lands, or that arrives at a place other than a seat.</summary>
    public const string LandingSound = "toy_land_soft";

    // ID of the sound of a character that arrives at a seat.
    const string SeatSound = "brick_click";

    // ID of the sound of a building brick that lands.
    const string BrickSound = "brick_drop";

    // Delay before the sound is played for an object that makes no sound itself, in seconds.
    const float SoundDelay = .07f;

    // Maximum duration of a fall, in seconds.
    const float MaxFallSeconds = 2;

    // Minimum vertical speed at which a falling object lands audibly, in units per second.
    const float MinLandingSpeed = 1;

    SceneObject? item;

    // Place to which the object is attached, or null.
    Component? place;

    // Whether the object has made a sound since it was attached to the place or, if there is none, since it was released.
    bool hasSounded;

    double lastUpdateTime = Sound.Now;
    float height;
    float verticalVelocity;

    bool IsLeftAlone => item is { IsAlive: true, IsActiveInHierarchy: true } && !Pointers.Fingers.Any(finger => finger.Dragged == item);

    public IEnumerator<Wait> GiveFeedback()
    {
        while (pointer.IsDown)
        {
            var dragged = pointer.IsDragging ? pointer.Dragged : null;
            if (dragged != item) BeginDrag(dragged);
            Update();
            yield return Wait.NextFrame;
        }
        if (!item.IsAlive() || item.Get<IFollowsPointer>() is null && item.Get<KiroBrick>() is null) yield break;

        if (place is null) hasSounded = false;
        height = item.Transform.Position.Y;
        Update();
        for (float seconds = 0; place is null && !HasLanded(item); seconds += Time.Delta)
        {
            yield return Wait.NextFrame;
            if (!IsLeftAlone || seconds > MaxFallSeconds) yield break;
            Update();
        }
        for (float seconds = 0; seconds < SoundDelay; seconds += Time.Delta)
        {
            yield return Wait.NextFrame;
            if (!IsLeftAlone) yield break;
            Update();
        }
        if (!hasSounded) Sound.Play(GetSound(item), item.Transform);
    }

    string GetSound(SceneObject item)
    {
        if (item.Get<KiroBrick>() is not null) return BrickSound;
        bool isSeated = place is not null && item.Get<IGreeter>() is not null;
        return isSeated ? SeatSound : LandingSound;
    }

    // An object that never leaves its place does not arrive there either.
    void BeginDrag(SceneObject? dragged)
    {
        item = dragged;
        place = item.IsAlive() ? FindPlace(item) : null;
        hasSounded = true;
    }

    // Must be called in every frame, because a sound is forgotten when it ends.
    void Update()
    {
        if (!item.IsAlive()) return;
        var previousPlace = place;
        place = FindPlace(item);
        if (place != previousPlace) hasSounded = false;
        hasSounded |= Sound.HasStartedSince(item.Transform, lastUpdateTime - TouchFeedback.AudioLead);
        lastUpdateTime = Sound.Now;
    }

    static Component? FindPlace(SceneObject item)
    {
        if (item.Get<AttachableObject>() is { } attachable) return attachable.AttachPoint.AliveOrNull();
        if (item.Get<DraggableItem>()?.snapHole.AliveOrNull()?.AttachedPeg is { } peg) return peg;
        if (item.Transform.Parent is not { } parent) return null;
        bool isHeld = parent.GetInParents<IFoodPlace>() is not null || parent.GetInParents<ICanHoldItem>() is not null;
        return isHeld ? parent : null;
    }

    // Whether the object has stopped falling since the previous call.
    bool HasLanded(SceneObject item)
    {
        float previousVelocity = verticalVelocity;
        verticalVelocity = (item.Transform.Position.Y - height) / Time.Delta;
        height = item.Transform.Position.Y;
        return previousVelocity < -MinLandingSpeed && verticalVelocity > previousVelocity / 2;
    }
}
