namespace Toybox.Synth;

/// <summary>
/// Speech synthesis parameters for one short frame: formants and pitch in hertz, and the volumes of voice, breath noise and hiss.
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
