namespace Mobbi.NumberTrain;

/// <summary>Something that the child hands to a rider. Near one it goes into his hands by itself, and away from all it goes home.</summary>
public abstract class CelebrationProp : DraggableProp
{
    /// <summary>How near to a rider, as a share of the screen's height, and where on him.⧉2</summary>
    const float SnapDistance = .15f;
    const float Chest = .5f;

    /// <summary>In somebody's hands, who looks over it.</summary>
    public float sizeInHands = 1;

    /// <summary>How far below the hands it is then.</summary>
    public float offsetInHands;

    // As it stands.
    Vector3 size;

    /// <summary>Whether fingers can take it.</summary>
    public bool Interactive { get; set; } = true;

    /// <summary>Who has it in his hands, or had it until the finger came.</summary>
    public TrainKid? PreviousHolder { get; set; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (Interactive) base.OnPointerDown(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        base.OnDrag(pointer);
        var kid = FindKid(pointer.Position);
        if (kid is not null)
        {
            if (kid != PreviousHolder)
            {
                PreviousHolder?.Hands.ReleaseProp(this);
                PreviousHolder = null;
                kid.Hands.HoldProp(this);
            }
            Transform.SetLocal(new(0, -offsetInHands, 0), Quaternion.Identity, new(sizeInHands));
        }
        else if (PreviousHolder is { } last)
        {
            var position = Transform.Position;
            last.Hands.ReleaseProp(this);
            Transform.SetLocal(position, Quaternion.Identity, size);
            PreviousHolder = null;
        }
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        base.OnPointerUp(pointer);
        if (this.GetAbove<TrainKid>() is { } kid) kid.Hands.AssignedCelebrationProp(this);
        else if (pointer.IsDragging) SnapBack();
    }

    public override void SnapBack()
    {
        PreviousHolder = null;
        base.SnapBack();
        Transform.LocalScale = size;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        size = Transform.LocalScale;
    }

    TrainKid? FindKid(Vector2 finger)
    {
        var camera = Camera.For(this);
        return Train.Instance.trainKids.Where(CanTakeIt).Where(kid => Way(kid) < MathF.Pow(SnapDistance * Screen.Height, 2)).MinBy(Way);

        float Way(TrainKid kid) => Vector2.DistanceSquared(finger, camera.ToScreen(kid.Transform.Position.Add(y: Chest)).AsVector2());
    }

    // Whoever waits behind the viewer would seem to be in the middle of the picture, too.
    bool CanTakeIt(TrainKid kid) => kid == PreviousHolder
        || kid.IsVisible && kid.Hands.CelebPropInHands is not { IsDragged: true } && kid.Hands.CanHoldProp();
}
