namespace Mobbi.TrainSetGo;

/// <summary>Component for an object beside the track that plays a sound when the train passes.</summary>
public class SfxIncidental_TSG : Component
{
    public string sfxName = "";

    public void TrainEnteredTrigger() => Audio_TrainSetGo.PlaySoundOnTransform(sfxName, Transform);
}
