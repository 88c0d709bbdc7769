namespace Mobbi.SummerAdventure;

/// <summary>Adds the panel at the top of the screen that shows the pattern of dancers.</summary>
static class PatternPanel
{
    /// <summary>Height of the visible part of the panel's plate, in canvas units.</summary>
    const float VisiblePlateHeight = 190;

    /// <summary>Total height of the panel's plate, in canvas units. Its upper part extends above the screen.</summary>
    const float PlateHeight = VisiblePlateHeight + 60;

    /// <summary>Adds the pattern panel on a canvas that is closer to the camera than usual, but behind the navigation buttons.</summary>
    public static CongaVineUIPanelController AddPatternPanel(this SubScene scene)
    {
        var canvas = scene.AddCanvas("Panel", new(2048, 1536), distance: 4);
        var panel = canvas.Add<CongaVineUIPanelController>();
        AddGroup(canvas, panel);
        AddTab(panel);
        AddPlate(panel);
        panel.animalOptions = PatternLevels.CreateAnimalOptions();
        panel.levelSettings = [.. PatternLevels.Settings];
        return panel;
    }

    /// <summary>Adds the parent of the panel's plate and tab, which slides in and out.</summary>
    static void AddGroup(UiRoot canvas, CongaVineUIPanelController panel)
    {
        var group = canvas.Rect.AddChild("Panel", new(1040, PlateHeight), new(0, 0), new(.5f, 1));
        panel.panelGroup = group;
        group.Pivot = new(.5f, 1);
        group.Add<UiImage>().Colour = RgbaColour.Clear;
        group.Add<CongaVine_SwipePanel>().uiPanelController = panel;
    }

    /// <summary>Adds the tab below the panel's plate. Its arrow shows which way the panel will slide.</summary>
    static void AddTab(CongaVineUIPanelController panel)
    {
        var tab = panel.panelGroup.AddPanel("Tab", new(0xFF9A4D), new(170, 130), new(190, -VisiblePlateHeight + 5), new(.5f, 1));
        tab.TouchMargin = 20;
        panel.dropDownArrowButton = tab.Rect.Add<UiButton>();
        panel.upArrow = AddArrow(angle: 90);
        panel.downArrow = AddArrow(angle: -90);

        SceneObject AddArrow(float angle)
        {
            var arrow = tab.Rect.AddImage("Arrow", UiTextures.Arrow, new(70), new(0, -22));
            arrow.ReceivesTouches = false;
            arrow.Transform.LocalEulerAngles = new(0, 0, angle);
            return arrow.Object;
        }
    }

    /// <summary>Adds the panel's plate, with a row of images for the dancers' heads.</summary>
    static void AddPlate(CongaVineUIPanelController panel)
    {
        const float HeadSize = 158;
        var plate = panel.panelGroup.AddPanel("Plate", new(0xFFF1D6), new(1000, PlateHeight), new(0, 60), new(.5f, 1)).Rect;
        plate.Pivot = new(.5f, 1);
        panel.panelButton = plate.Add<UiButton>();
        var row = plate.AddChild("Heads", new(5 * HeadSize + 60, HeadSize), new(0, 16), new(.5f, 0));
        row.Pivot = new(.5f, 0);
        row.FitsWidth = true;
        row.Add<UiRow>().Spacing = 15;
        for (int i = 0; i < CongaPattern.VinePointCount; i++)
        {
            var slot = row.AddImage("Head", UiTextures.Disc, new(HeadSize));
            slot.ReceivesTouches = false;
            panel.slots.Add(slot);
        }
    }
}
