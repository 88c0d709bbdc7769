namespace Mobbi.TrainSetGo;

/// <summary>Plays a sound effect beside the track when the train passes.</summary>
public class SfxIncidental_TSG : Component
{
    public string sfxName = "";

    public void TrainEnteredTrigger() => Audio_TrainSetGo.PlaySoundOnTransform(sfxName, Transform);
}
