namespace Mobbi.FireRescue;

/// <summary>Extension method for adding confetti cannons to a celebration.</summary>
static class ConfettiExtensions
{
    /// <summary>Adds three confetti cannons that fire from the left, from above and from the right.</summary>
    public static void AddCannons(this CelebrationConfetti confetti, Scene scene)
    {
        confetti.confettiLeft = AddCannon(roll: -45);
        confetti.confettiCenter = AddCannon(roll: 180);
        confetti.confettiRight = AddCannon(roll: 45);

        ParticleSystem AddCannon(float roll)
        {
            var cannon = scene.Add(ParticleEffect.Confetti, parent: confetti.Transform);
            cannon.Transform.LocalEulerAngles = new(0, 0, roll);
            return cannon.Require<ParticleSystem>();
        }
    }
}
