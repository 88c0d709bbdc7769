namespace Mobbi.CreativeBuilding;

/// <summary>Component for an animal that can sit on bricks, and laughs when tapped.</summary>
public sealed class Pet : AnimalBrick
{
    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        animator?.SetTrigger("Tap");
        Sound.Restart(this.Require<ProceduralAnimation>().GetSoundName("laugh"), Transform);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (IsClumsyTap(eventData)) OnTap(eventData);
    }
}
