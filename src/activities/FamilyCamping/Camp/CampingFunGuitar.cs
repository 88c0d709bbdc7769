namespace Mobbi.FamilyCamping;

/// <summary>Guitar at the camp. When tapped, it flies to an adult, who plays it. The player can also drag it to an adult's hands.</summary>
public sealed class CampingFunGuitar : DraggableRoofLoad, IHoldable
{
    /// <summary>Characters to whose hands the guitar snaps during a drag.</summary>
    public List<CampingFunHuman> snapToCharacters = [];

    /// <summary>Characters who can play the guitar. A tapped guitar flies to one of them.</summary>
    public List<CampingFunHuman> guitarists = [];

    public Transform holdInHandsRef = null!;

    /// <summary>Character who is holding the guitar, or null.</summary>
    public CampingFunHuman? guitarist { get; set; }

    public Transform HoldInHandsRef { get => holdInHandsRef; set => holdInHandsRef = value; }

    Transform IHoldable.Transform { get => Transform; set => throw new NotSupportedException(); }

    public override void HandleDragBegin(PointerEvent pointer)
    {
        StopCoroutines();
        base.HandleDragBegin(pointer);
        guitarist?.DetachGuitar();
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (SnapHole.AttachedPeg is null && guitarist is null) SnapBackToOrigin();
    }

    public override void HandleTap(PointerEvent? pointer)
    {
        CampingFunController.Instance.ResetTimeout();
        if (!isTappable) return;
        var person = guitarists.Where(static person => person.CanHoldGuitar).RandomElement();
        if (person is not null) RunCoroutine(FlyToHands(person));
        else Strum();
    }

    /// <summary>Makes the guitar fly back to its place. Has no effect while the player drags it.</summary>
    public void SnapBackToOrigin()
    {
        if (!isDragged) RunCoroutine(FlyBack());
    }

    public void Attach(Transform hand, CampingFunHuman person)
    {
        guitarist = person;
        isTappable = false;
        Transform.Parent = hand;
    }

    public void Detach()
    {
        guitarist = null;
        LeaveParent();
    }

    protected override void HandleUnpacked()
    {
        Strum();
        draggable.AddSnapToCharacters(snapToCharacters);
    }

    void Strum()
    {
        Sound.RaiseEvent(CampingFunController.AudioId.GuitarStrum, Transform);
        Object.TriggerAnimation("Wobble");
    }

    IEnumerator<Wait> FlyBack()
    {
        SetTouchable(false);
        yield return FlyToPlace(GlideTime, height: 1);
        SetTouchable(true);
    }

    IEnumerator<Wait> FlyToHands(CampingFunHuman person)
    {
        SetTouchable(false);
        var hand = person.ItemHoldParent!;
        yield return AnimateFlight(Transform, () => (hand.Position, hand.Rotation), GlideTime, jumpCurve, height: 1);
        draggable.CanDrag = true;
        person.AssignItem(this);
        if (guitarist is null) SnapBackToOrigin();
    }

    void SetTouchable(bool isTouchable)
    {
        isTappable = isTouchable;
        draggable.CanDrag = isTouchable;
    }
}
