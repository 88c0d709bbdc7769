using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Touch input of the area around the patient. The treatment room handles its taps and drags.</summary>
public sealed class TapCatcher : MobbiTouchInput;
