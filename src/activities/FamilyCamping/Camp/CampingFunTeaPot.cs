namespace Mobbi.FamilyCamping;

/// <summary>Teapot on a stump at the camp. It whistles and steams when tapped.</summary>
public sealed class CampingFunTeaPot : DraggableRoofLoad
{
    const float WhistleTime = 1.85f;

    public BaseSnapPeg stumpSnapPeg = null!;
    public SteamParticle steam = null!;

    public override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (SnapHole.AttachedPeg is null) RunCoroutine(FlyBack());
    }

    public override void HandleTap(PointerEvent? pointer) => Whistle();

    protected override void HandleUnpacked()
    {
        AttachToSnapPeg(stumpSnapPeg);
        Whistle();
    }

    void Whistle()
    {
        CampingFunController.Instance.ResetTimeout();
        if (!isTappable) return;
        isTappable = false;
        Sound.RaiseEvent(CampingFunController.AudioId.TeapotWhistle, Transform);
        Object.TriggerAnimation("Shake");
        steam.AnimateUp();
        After(WhistleTime, () => isTappable = true);
    }

    IEnumerator<Wait> FlyBack()
    {
        draggable.CanDrag = false;
        yield return FlyToPlace(GlideTime, height: 1);
        AttachToSnapPeg(stumpSnapPeg);
        draggable.CanDrag = true;
    }
}
