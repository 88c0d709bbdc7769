using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Takes the touches on the patient.</summary>
public sealed class TapCatcher : MobbiTouchInput;
