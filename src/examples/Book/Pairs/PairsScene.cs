using Mobbi;

namespace Toybox.Examples;

/// <summary>A flat game: six cards on a canvas that stands in the world, with a table behind it and confetti before it.</summary>
sealed class PairsScene : SubScene
{
    protected override void Build()
    {
        Stage.Mood = Moods.RoomByDay;
        Data.musicLoop = Sound.Clip("mus_farm_loop");
        Data.cameraRef!.LocalPosition = TableBackdrop.Above;
        Data.gyroPivotRef!.LocalPosition = default;
        Add(new TableBackdrop(Pattern.Gingham(Palette.Sky)));

        var game = AddController<PairsController>();
        game.table = AddCanvas("Cards", new(2048, 1536)).With<Toys.Cards.CardTable>();
        game.animals = [new("cow", "cow_moo"), new("pig", "pig_oink"), new("duck", "duck_quack")];
        game.confetti = Add(Spray.Confetti, new(0, 9, -5), scale: .45f).Get<ParticleSystem>()!;
        game.confetti.Transform.Forward = new(0, .25f, 1);
        game.confetti.Shape = ParticleShape.Cone(55, .2f);
        game.confetti.SizeFactor = 2;
        game.confetti.Gravity = 1.5f;
    }
}
