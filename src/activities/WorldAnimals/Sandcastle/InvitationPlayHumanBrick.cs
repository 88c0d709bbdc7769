namespace Mobbi.WorldAnimals;

/// <summary>Boy on the beach who shows the building tutorial. He ignores touches until the tutorial is over.</summary>
public sealed class InvitationPlayHumanBrick : HumanBrick
{
    public SandcastleInvitationPlay SandcastleInvitationPlayRef = null!;

    bool IsTutorialComplete => SandcastleInvitationPlayRef.IsEndInvitationSequence;

    public override bool CanBeDragged => IsTutorialComplete;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (IsTutorialComplete) base.OnPointerDown(eventData);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        if (IsTutorialComplete) base.OnPointerUp(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsTutorialComplete) base.OnTap(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (IsTutorialComplete) base.DragEnd(eventData);
    }
}
