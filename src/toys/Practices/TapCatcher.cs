using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Receives touches on the patient for the treatment room.</summary>
public sealed class TapCatcher : MobbiTouchInput;
