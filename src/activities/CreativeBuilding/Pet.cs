namespace Mobbi.CreativeBuilding;

/// <summary>An animal that sits on bricks like people do, and is ticklish like them.</summary>
public sealed class Pet : AnimalBrick
{
    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        animator?.SetTrigger("Tap");
        Sound.Restart(this.Require<ProceduralAnimation>().SoundFor("laugh"), Transform);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (IsClumsyTap(eventData)) OnTap(eventData);
    }
}
