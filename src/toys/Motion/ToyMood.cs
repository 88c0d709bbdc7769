using static Toybox.Toys.Faces.Face;

namespace Toybox.Toys.Motion;

/// <summary>Mood of a toy, which determines how the toy greets the player.</summary>
/// <param name="animator">Animator of the toy, or null if it has none.</param>
sealed class ToyMood(RiggedModelRenderer body, Animator? animator)
{
    // Whether the toy is asleep. The names of all sleeping states contain "Sleep" or "Asleep".
    public bool IsAsleep => animator?.CurrentState()?.Name.Contains("sleep", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>Utterance with which the toy greets the player: a sleeping toy snores, and an unhappy one says "uh-oh".</summary>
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
