namespace Toybox.Synth;

/// <summary>
/// Parameters of the speech synthesiser at one moment: formants and pitch in hertz, and the volumes of voiced sound, breath noise and hiss.
/// </summary>
struct VoiceFrame
{
    public Formants Formants;
    public double Pitch;
    public double Voice;
    public double Breath;
    public double Hiss;
    public double HissPitch;
}
