namespace Toybox.Synth;

/// <summary>
/// State of a synthetic voice at one moment: the formants and the pitch in hertz, and the volumes of voice, breath and hiss.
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
