namespace Mobbi.SpringToLife;

/// <summary>Component for a brick of the bird house with a flower, which plays a musical note when it is tapped.</summary>
public sealed class FlowerBrick_TWET : UprightProp
{
    public string flowerSpawnClip = SFX.stl_springup_flower_01;

    public void PlayFlowerBrickSfx() => Sound.Restart(flowerSpawnClip);
}
