using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class DraggableHumanTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly CountingHuman human = TestCharacters.Add<CountingHuman>("Tom", configure: static human =>
    {
        human.Object.Add<CapsuleCollider>();
        human.Object.Add<MobbiCharacterHead>();
        human.Object.Add<MobbiHumanFace>(face =>
        {
            face.faceRenderer = human.Require<Renderer>();
            face.faceExpressionTracker = human.Object.AddChild("Expression").Transform;
        });
    });

    [Fact]
    public void Person_ignores_a_second_tap_shortly_after_the_first_one()
    {
        human.IncidentalTapReaction();
        play.Wait(1);

        human.IncidentalTapReaction();

        Assert.Equal(1, human.Reactions);
    }

    [Fact]
    public void Person_who_was_deactivated_after_a_tap_reacts_to_taps_again()
    {
        human.IncidentalTapReaction();
        human.Object.IsActive = false;
        play.Wait(2);
        human.Object.IsActive = true;

        human.IncidentalTapReaction();

        Assert.Equal(2, human.Reactions);
    }

    sealed class CountingHuman : DraggableHuman
    {
        public int Reactions { get; private set; }

        public override void Fart() => Reactions++;

        public override void Laugh() => Reactions++;

        protected override void Wave(Transform target) => Reactions++;
    }
}
