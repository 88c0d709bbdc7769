using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Examples;

/// <summary>Example scene for the parental gate, with a sign that shows the last result. Tapping the sign opens the gate again.</summary>
sealed class ParentalGate : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        Add(Toy.Animal("dog"), yaw: 150);
        var plate = this.AddScreen().AddPanel("Sign", Palette.Milk, new(560, 90), new(0, 40), new(.5f, 0));
        plate.Add<GateOpener>().sign = plate.Rect.AddLabel("Text", "Tap here for the gate", fontSize: 34, new(520, 70));
    }

    sealed class GateOpener : Component, IPointerClick
    {
        public UiLabel sign = null!;

        public void OnPointerClick(PointerEvent pointer) => Ask();

        protected override void OnStarted()
        {
            AgeGateHandlerFactory.ConstructService("AgeGateHandler");
            Ask();
        }

        void Ask() => ServiceContainer.GetService<IAgeGateService>()!.ShowAgeGate(result => sign.Text = $"The gate said \"{result}\"");
    }
}
