using Mobbi;
using Toybox.Toys.Prizes;

namespace Toybox.Examples;

sealed partial class SurpriseHouse
{
    void Row()
    {
        game.prize = this.AddStarRow(openings.Length / 2, Data);
        game.confetti = Add(Spray.Confetti, new(0, 1, 2)).Get<ParticleSystem>();
    }
}
