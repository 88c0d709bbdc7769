namespace Mobbi.WorldAnimals;

/// <summary>The boy, whom nobody disturbs until he has shown how one builds.</summary>
public sealed class InvitationPlayHumanBrick : HumanBrick
{
    public SandcastleInvitationPlay SandcastleInvitationPlayRef = null!;

    bool HasShown => SandcastleInvitationPlayRef.IsEndInvitationSequence;

    public override bool CanBeDragged => HasShown;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (HasShown) base.OnPointerDown(eventData);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        if (HasShown) base.OnPointerUp(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (HasShown) base.OnTap(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (HasShown) base.DragEnd(eventData);
    }
}
