using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Receives taps on the patient and passes them to the treatment room.</summary>
public sealed class TapCatcher : MobbiTouchInput;
