namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds the recycling machine's button and lamp.</summary>
static class MachinePanel
{
    public static void AddButtons(this UiRoot canvas, MNSceneController controller, RecyclingMachine machine)
    {
        var panel = canvas.Rect.AddChild("Buttons").FillParent();
        var button = panel.AddRoundButton("Recycle", PanelPictures.RecyclingSymbol, Palette.Poppy, size: 120, new(44, -155));
        controller.buttonPanelUI = canvas.Add<MNRecyclePanelUI>(component =>
        {
            component.panel = panel.Object;
            component.recycleButton = button;
        });
        var lamp = AddLamp(panel, new(44, 42));
        button.Clicked += () =>
        {
            controller.ClickedOnRecicleBtn();
            lamp.AnimateBlinkingLight();
            machine.AnimateChewing();
        };
    }

    static MNPanelLightEffect AddLamp(UiRect panel, Vector2 position)
    {
        var lamp = panel.AddImage("Lamp", UiTextures.Disc, new(46), position);
        lamp.ReceivesTouches = false;
        return lamp.Add<MNPanelLightEffect>(effect =>
        {
            effect.lightImage = lamp;
            effect.lightOn = PanelPictures.LampOn;
            effect.lightOff = PanelPictures.LampOff;
            var glow = panel.AddImage("Glow", PanelPictures.Glow, new(150), position);
            glow.ReceivesTouches = false;
            effect.lightEffect = glow.Object;
        });
    }
}
