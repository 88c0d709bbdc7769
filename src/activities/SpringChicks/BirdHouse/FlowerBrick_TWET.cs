namespace Mobbi.SpringToLife;

/// <summary>A brick with a flower that chimes.</summary>
public sealed class FlowerBrick_TWET : UprightProp
{
    public string flowerSpawnClip = SFX.stl_springup_flower_01;

    public void PlayFlowerBrickSfx() => Sound.Restart(flowerSpawnClip);
}
