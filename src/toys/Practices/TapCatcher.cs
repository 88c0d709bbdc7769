using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Receives touches on the patient.</summary>
public sealed class TapCatcher : MobbiTouchInput;
