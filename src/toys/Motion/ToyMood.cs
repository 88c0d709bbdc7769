using static Toybox.Toys.Faces.Face;

namespace Toybox.Toys.Motion;

/// <summary>Mood of a toy, which determines its greeting.</summary>
/// <param name="animator">Animator of the toy, or null if it has none.</param>
sealed class ToyMood(RiggedModelRenderer body, Animator? animator)
{
    // Whether the toy is asleep. The names of all sleeping states contain "Sleep" or "Asleep".
    public bool IsAsleep => animator?.CurrentState()?.Name.Contains("sleep", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>
    /// Utterance for greeting the player: a snore from a sleeping toy, "uh-oh" from an unhappy one, and otherwise "hello".
    /// </summary>
    public string Greeting
    {
        get
        {
            if (IsAsleep) return "snore";
            return IsUnhappy ? "uh_oh" : "hello";
        }
    }

    bool IsUnhappy => (Face?)body.FaceIndex is Sad or Tearful or ScaredNervous or Screaming or Sick or SickWithThermometer;
}
