namespace Mobbi.TrainSetGo;

/// <summary>Waits for a goods train, and rustles.</summary>
public class HayBale : Component
{
    public void PlaySound() => Sound.Restart(Audio_TrainSetGo.SFX.tsg_hay_ontap, Transform);
}
