namespace Mobbi.TrainSetGo;

/// <summary>Component for a hay bale that rustles when it is tapped.</summary>
public class HayBale : Component
{
    public void PlaySound() => Sound.Restart(Audio_TrainSetGo.SFX.tsg_hay_ontap, Transform);
}
