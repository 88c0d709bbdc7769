using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Examples;

/// <summary>The gate that only grown-ups pass. What it has said stands on the sign; a tap on that opens it again.</summary>
sealed class ParentalGate : Scene
{
    sealed class Guard : Component, IPointerClick
    {
        public UiLabel sign = null!;

        public void OnPointerClick(PointerEvent finger) =>
            ServiceContainer.GetService<IAgeGateService>()!.ShowAgeGate(result => sign.Text = $"The gate said \"{result}\"");

        protected override void OnStarted()
        {
            AgeGateHandlerFactory.ConstructService("AgeGateHandler");
            OnPointerClick(new());
        }
    }

    protected override void Build()
    {
        Add<Camera>(new(0, 3, -12), "Camera");
        Add<Stage>();
        Add(Toy.Animal("dog"), yaw: 150);
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var plate = root.Rect.AddPanel("Sign", Palette.Milk, new(560, 90), new(0, 40), new(.5f, 0));
        var text = plate.Rect.AddLabel("Text", "Tap here for the gate", 34, new(520, 70));
        plate.With<Guard>(guard => guard.sign = text);
    }
}
