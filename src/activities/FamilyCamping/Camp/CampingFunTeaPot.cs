namespace Mobbi.FamilyCamping;

/// <summary>Teapot on a stump. It whistles and steams when the player taps it.</summary>
public sealed class CampingFunTeaPot : DraggableLoad
{
    const float WhistleTime = 1.85f;

    public BaseSnapPeg stumpSnapPeg = null!;
    public SteamParticle steam = null!;

    public override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (SnapHole.AttachedPeg is null) Run(GlideBack());
    }

    public override void HandleTap(PointerEvent? pointer)
    {
        CampingFunController.Instance.ResetTimeout();
        if (!isTappable) return;
        isTappable = false;
        Sound.Fire(CampingFunController.AudioId.TeapotWhistle, Transform);
        Object.Animate("Shake");
        steam.AnimateUp();
        After(WhistleTime, () => isTappable = true);
    }

    protected override void HandleReady()
    {
        AttachToSnapPeg(stumpSnapPeg);
        HandleTap(null);
    }

    IEnumerator<Wait> GlideBack()
    {
        draggable.CanDrag = false;
        yield return FlyToPlace(GlideTime, 1);
        AttachToSnapPeg(stumpSnapPeg);
        draggable.CanDrag = true;
    }
}
