using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Touch input of the patient, which forwards taps to the treatment room.</summary>
public sealed class TapCatcher : MobbiTouchInput;
