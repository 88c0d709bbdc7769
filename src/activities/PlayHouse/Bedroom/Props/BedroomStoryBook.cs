namespace Mobbi.PlayHouse;

/// <summary>The story book, which only the parent reads.</summary>
sealed class BedroomStoryBook : BedroomProp
{
    public SceneObject shutLook = null!, openLook = null!;

    public bool IsOpen
    {
        set
        {
            openLook.IsActive = value;
            shutLook.IsActive = !value;
        }
    }

    protected override bool IsHeld => room.Parent is { IsHoldingBook: true };

    protected override bool CanBeHeldBy(BedroomCharacter character) => character is BedroomAdult { CanHoldBook: true };

    protected override Transform HolderOf(BedroomCharacter character) => room.Parent?.BookAttachPoint ?? home;

    protected override void GiveTo(BedroomCharacter character) => ((BedroomAdult)character).HoldBook(this);

    protected override void HandleTap(PointerEvent finger)
    {
        if (IsAtHome && !FlyToNearest()) Signal();
    }

    protected override void HandleDragBegin() => room.Parent?.ReleaseBook();

    protected override IEnumerator<Wait> BounceRoutine()
    {
        yield return Over(.5f, share => Transform.Position = home.Position.Add(y: .25f * HouseCurves.Hop.At(share)));
    }
}
