namespace Mobbi;

/// <summary>
/// Plays short voice clips of two characters who call for the player's attention, such as "Hi!". Each method returns the duration of the
/// clip in seconds.
/// </summary>
public class VOAttention : Component
{
    const string Char01Hi = "Char01_Hi";
    const string Char01Yoohoo = "Char01_YooHoo";
    const string Char02Hi = "Char02_Hi";
    const string Char02Yoohoo = "Char02_YooHoo";
    const string AttentionCough = "Attention_Cough";

    public AudioSourceAsset audioAsset = null!;

    public float PlayChar01Hi() => audioAsset.Play(Char01Hi);

    public float PlayChar01Yoohoo() => audioAsset.Play(Char01Yoohoo);

    public float PlayChar02Hi() => audioAsset.Play(Char02Hi);

    public float PlayChar02Yoohoo() => audioAsset.Play(Char02Yoohoo);

    public float PlayAttentionCough() => audioAsset.Play(AttentionCough);
}
