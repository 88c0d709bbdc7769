using Mobbi;
using Toybox.Toys.Effects;
using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests.Things;

/// <summary>Test activity with two sub-scenes, each with a cow behind a curtain.</summary>
static class CurtainStage
{
    public static PlaySession Open()
    {
        PlaySet.Register("Wood", static () => new Forest(), ("Glade", static () => new Glade()), ("Brook", static () => new Glade()));
        return PlaySession.Open("Wood").Wait(1);
    }

    public static CurtainTransition FindCurtain() => Scenes.FindAll<CurtainTransition>(includeInactive: true)[0];

    sealed class Forest : ActivityScene
    {
        protected override void Build() { }
    }

    sealed class Glade : SubScene
    {
        protected override void Build()
        {
            Add(Toy.Animal("cow"), new(1, 0, 0)).AddTapResponse(sound: "cow");
            CurtainTransition.Create<CurtainTransition>(AddCanvas("Curtain", new(1280, 720), distance: 3), CurtainStyle.Trees);
        }
    }
}
