namespace Mobbi.SpringToLife;

/// <summary>Bird house brick with a flower. Plays a musical note when tapped.</summary>
public sealed class FlowerBrick_TWET : UprightProp
{
    public string flowerSpawnClip = SFX.stl_springup_flower_01;

    public void PlayFlowerBrickSfx() => Sound.Restart(flowerSpawnClip);
}
