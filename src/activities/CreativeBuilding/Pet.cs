namespace Mobbi.CreativeBuilding;

/// <summary>Animal that can sit on bricks, and laughs when tapped.</summary>
public sealed class Pet : AnimalBrick
{
    public override void OnTap(PointerEvent pointer)
    {
        base.OnTap(pointer);
        animator?.SetTrigger("Tap");
        Sound.Restart(this.Require<ProceduralAnimation>().GetSoundName("laugh"), Transform);
    }
}
