namespace Mobbi.NumberTrain;

/// <summary>
/// Base class for party props that the player can give to a rider. A dragged prop snaps into the hands of a nearby rider, and returns to
/// its place if released anywhere else.
/// </summary>
public abstract class CelebrationProp : DraggableProp
{
    /// <summary>
    /// Maximum distance from a rider for a dragged prop to snap into the rider's hands, as a fraction of the screen height.
    /// </summary>
    const float SnapDistance = .15f;

    /// <summary>Height of a rider's chest, in units. The snapping distance is measured from there.</summary>
    const float ChestHeight = .5f;

    /// <summary>Scale of the prop in a rider's hands. Less than 1 for large props, to keep the rider's face visible.</summary>
    public float sizeInHands = 1;

    /// <summary>Vertical distance of the prop below the rider's hands, in units.</summary>
    public float offsetInHands;

    // Scale of the prop while no rider holds it.
    Vector3 initialScale;

    /// <summary>Whether the player can pick up the prop.</summary>
    public bool Interactive { get; set; } = true;

    /// <summary>Rider who is holding the prop, or from whom the player is taking it. Null if there is none.</summary>
    public TrainKid? Holder { get; set; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (Interactive) base.OnPointerDown(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        base.OnDrag(pointer);
        var kid = FindKid(pointer.Position);
        if (kid is not null) GiveTo(kid);
        else if (Holder is not null) TakeFrom(Holder);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        base.OnPointerUp(pointer);
        if (Holder is null && pointer.IsDragging && FindKidUnder(pointer) is { } receiver) GiveTo(receiver);
        if (this.GetInParents<TrainKid>() is { } kid) kid.HeldProps.HandlePropAssigned(this);
        else if (pointer.IsDragging) SnapBack();
    }

    public override void SnapBack()
    {
        Holder = null;
        base.SnapBack();
        Transform.LocalScale = initialScale;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        initialScale = Transform.LocalScale;
    }

    void GiveTo(TrainKid kid)
    {
        if (kid != Holder)
        {
            Holder?.HeldProps.ReleaseProp(this);
            Holder = null;
            kid.HeldProps.HoldProp(this);
        }
        Transform.SetLocalTransform(new(0, -offsetInHands, 0), Quaternion.Identity, new(sizeInHands));
    }

    void TakeFrom(TrainKid kid)
    {
        var position = Transform.Position;
        kid.HeldProps.ReleaseProp(this);
        Transform.SetLocalTransform(position, Quaternion.Identity, initialScale);
        Holder = null;
    }

    // Returns the rider closest to the pointer who can take the prop, or null.
    TrainKid? FindKid(Vector2 finger)
    {
        var camera = Camera.GetCameraOf(this);
        float maxDistanceSquared = MathF.Pow(SnapDistance * Screen.Height, 2);
        return Train.Instance.trainKids.Where(CanTakeIt).Where(kid => DistanceSquaredTo(kid) < maxDistanceSquared).MinBy(DistanceSquaredTo);

        float DistanceSquaredTo(TrainKid kid)
        {
            var chest = kid.Transform.Position.Add(y: ChestHeight);
            return Vector2.DistanceSquared(finger, camera.ToScreen(chest).AsVector2());
        }
    }

    // Returns the rider that the prop was dropped on, or null.
    TrainKid? FindKidUnder(PointerEvent pointer) =>
        new DropArea(Object, Camera.GetCameraOf(this), pointer).FindDropTarget(Train.Instance.trainKids, CanTakeIt);

    // Whether a rider can take the prop. Excludes riders who wait behind the camera, since their positions would be projected onto the
    // screen.
    bool CanTakeIt(TrainKid kid)
    {
        if (kid == Holder) return true;
        return kid.IsVisible && kid.HeldProps.CelebPropInHands is not { IsHeld: true } && kid.HeldProps.CanHoldProp();
    }
}
