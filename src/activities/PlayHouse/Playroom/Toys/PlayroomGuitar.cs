namespace Mobbi.PlayHouse;

/// <summary>
/// The playroom's guitar. A kid who is given it plays while the others dance; let go elsewhere, it flies back to its place.
/// </summary>
sealed class PlayroomGuitar : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Seconds: the longest press that is a tap, how softly it follows a finger, and a flight.⧉3</summary>
    const float ClickTimeTrigger = .15f;
    const float SmoothTime = .08f;
    const float FlightSeconds = .65f;

    /// <summary>How near a kid has to be: in heights of the screen for a drag, in units for a tap.⧉2</summary>
    const float SnapReach = .095f;
    const float TapReach = 3;

    const float ArcHeight = 1.4f;

    static readonly Quaternion dragRotation = Angle.Euler(0, 180, 0);

    public PlayroomController room = null!;
    public SoundSource aSource = null!;

    /// <summary>Where it rests.</summary>
    public Transform origin = null!;

    public float dragZ = -3.5f;
    public float floorLevel;

    Coroutine? moving;
    Coroutine? playing;
    PlayroomKid? snapKid;
    PlayroomKid? takenFrom;
    Vector3 grip;
    double pointerDownTime;

    /// <summary>A kid has it in his hands.</summary>
    public bool IsSnapped { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>A finger carries it.</summary>
    public bool IsDragging { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        playing?.Stop();
        pointerDownTime = Time.Now;
        if (!IsSnapped) return;
        PlayingGuitar(true);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool isTap = Time.Now - pointerDownTime < ClickTimeTrigger;
        bool isGiven = false;
        bool isMoved = IsDragging || moving is { IsRunning: true };
        if (IsDragging && !IsSnapped && FindKidBelow(pointer) is { } taker)
        {
            GiveTo(taker);
            PlayingGuitar(isGiven = IsSnapped = true);
        }
        IsDragging = false;
        if (IsSnapped)
        {
            moving?.Stop();
            LieInHands();
            PlayGuitarCoroutine(seconds: isTap || isGiven ? 4 : 0);
        }
        else if (isTap && CheckForAvailableKid() is { } kid) FollowArc(kid);
        // Nobody comes for it, or a small hand has rested on it.
        else if (!isMoved) StaticWobble();
        else
        {
            ReleaseGuitar();
            if (isTap) PlayLittleStrum();
        }
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        takenFrom = snapKid;
        StopHoldingGuitar();
        Restart(ref moving, Dragging(pointer));
    }

    public void OnDrag(PointerEvent pointer) { }

    /// <summary>Flies back to its place, unless a finger has it.</summary>
    public void ReleaseGuitar()
    {
        StopHoldingGuitar();
        if (!IsDragging) Restart(ref moving, ReturnOrigin());
    }

    public void PlayLittleStrum()
    {
        if (IsPlaying) return;
        aSource.Play();
        After(ref playing, .85f, aSource.Stop);
    }

    public void StaticWobble()
    {
        if (moving is { IsRunning: true }) return;
        moving = Run(GuitarWobble.PlayFrom(origin.Position, Transform));
        PlayLittleStrum();
    }

    PlayroomKid? CheckForAvailableKid()
    {
        float Distance(PlayroomKid kid) => Vector3.Distance(kid.Transform.Position, Transform.Position);
        return room.KidsInScene.MinBy(Distance) is { CanPlayGuitar: true } nearest && Distance(nearest) < TapReach ? nearest : null;
    }

    void PlayingGuitar(bool state)
    {
        if (snapKid is null || state == IsPlaying) return;
        snapKid.animator.SetBool("PlayingGuitar", IsPlaying = state);
        snapKid.IsPlaying |= state;
        if (state) aSource.Play();
        else aSource.Stop();
        foreach (var kid in room.KidsInScene.Where(kid => kid != snapKid))
        {
            if (!state) kid.StopDancing();
            else if (kid.CanDance) kid.StartDancing(false);
        }
    }

    void PlayGuitarCoroutine(float seconds) => After(ref playing, seconds, () => PlayingGuitar(false));

    void StopHoldingGuitar()
    {
        playing?.Stop();
        PlayingGuitar(false);
        aSource.Stop();
        snapKid?.HoldGuitar(false);
        snapKid = null;
        IsSnapped = false;
        Transform.Parent = null;
    }

    void GiveTo(PlayroomKid kid)
    {
        StopHoldingGuitar();
        snapKid = kid;
        kid.HoldGuitar(true);
    }

    void LieInHands()
    {
        IsSnapped = true;
        Transform.Parent = snapKid!.GuitarPoint;
        Transform.SetPose(snapKid.GuitarPoint.Position, snapKid.GuitarPoint.Rotation);
    }

    IEnumerator<Wait> ReturnOrigin() => TransformFlights.FlyTo(Transform, origin, FlightSeconds, ArcHeight);

    void FollowArc(PlayroomKid kid)
    {
        GiveTo(kid);
        Restart(ref moving, TransformFlights.FlyTo(Transform, kid.GuitarPoint, FlightSeconds, ArcHeight, onComplete: LieInHands));
    }

    /// <summary>The kid who can play and whose hands are near to it.</summary>
    PlayroomKid? GetSnapKid(ScreenBounds held)
    {
        PlayroomKid? nearest = null;
        float best = SnapReach;
        foreach (var kid in room.KidsInScene)
        {
            // The hands of one who has it may have moved as he stood up to play.
            float away = held.DistanceTo(kid.GuitarPoint.Position) * (kid == snapKid ? .5f : 1);
            if (away < best && kid.CanPlayGuitar)
            {
                nearest = kid;
                best = away;
            }
        }
        return nearest;
    }

    // Let go over somebody it is his, though it may not have come near his hands.
    PlayroomKid? FindKidBelow(PointerEvent pointer) => ScreenBounds.IsDrag(pointer)
        ? new ScreenBounds(Object, Camera.For(this), pointer, PositionUnder(pointer)).FindDropTarget([.. room.KidsInScene
            .Where(kid => kid != takenFrom && kid.CanPlayGuitar).Select(static kid => kid.GuitarPoint)])?.GetAbove<PlayroomKid>() : null;

    Vector3 PositionUnder(PointerEvent pointer) => room.Dimensions.Hold(
        DragPlane.Through(new(0, 0, dragZ)).PointUnder(pointer, Object.Scene.MainCamera) + grip ?? Transform.Position, floorLevel);

    IEnumerator<Wait> Dragging(PointerEvent pointer)
    {
        grip = Transform.Position - DragPlane.Through(Transform.Position).PointUnder(pointer, Object.Scene.MainCamera) ?? default;
        Vector3 snapPosVelocity = default;
        float snapRotVelocity = 0;
        for (IsDragging = true; IsDragging;)
        {
            var target = PositionUnder(pointer);
            var kid = GetSnapKid(new(Object, Camera.For(this), pointer, target));
            if (kid != snapKid)
            {
                if (kid is null) StopHoldingGuitar();
                else GiveTo(kid);
                PlayingGuitar(IsSnapped = kid is not null);
            }
            Transform.SetPose(Smooth.Damp(Transform.Position, kid?.GuitarPoint.Position ?? target, ref snapPosVelocity, SmoothTime),
                GeometryClasses.SmoothDampRotation(Transform.Rotation, kid?.GuitarPoint.Rotation
                    ?? dragRotation, ref snapRotVelocity, SmoothTime));
            yield return Wait.Frame;
        }
    }
}
