namespace Mobbi.PlayHouse;

/// <summary>Story book that the parent reads aloud.</summary>
sealed class BedroomStoryBook : BedroomProp<BedroomAdult>
{
    public SceneObject closedModel = null!;
    public SceneObject openModel = null!;

    protected override bool IsHeld => room.Parent is { IsHoldingBook: true };

    public void SetOpen(bool isOpen)
    {
        openModel.IsActive = isOpen;
        closedModel.IsActive = !isOpen;
    }

    public override bool CanBeHeldBy(BedroomAdult parent) => parent.CanHoldBook;

    public override Transform GetHands(BedroomAdult parent) => parent.BookAttachPoint;

    protected override void GiveTo(BedroomAdult parent) => parent.HoldBook(this);

    protected override void HandleTap(PointerEvent pointer)
    {
        if (!IsAtHome) return;
        Sound.Play("page", Transform);
        if (!TryFlyToNearest()) HopAsPrompt();
    }

    protected override void HandleDragBegin() => room.Parent?.ReleaseBook();

    protected override IEnumerator<Wait> Hop()
    {
        yield return Over(.5f, progress => Transform.Position = homePoint.Position.Add(y: .25f * HouseCurves.Hop.Evaluate(progress)));
    }
}
