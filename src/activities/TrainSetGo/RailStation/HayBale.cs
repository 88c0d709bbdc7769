namespace Mobbi.TrainSetGo;

/// <summary>Hay bale that rustles when tapped.</summary>
public class HayBale : Component
{
    public void PlaySound() => Sound.Restart(Audio_TrainSetGo.SFX.tsg_hay_ontap, Transform);
}
