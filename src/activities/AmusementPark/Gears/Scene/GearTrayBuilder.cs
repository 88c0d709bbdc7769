namespace Mobbi.AmusementPark;

/// <summary>Builds the tray of the gear puzzle with its four slots.</summary>
sealed class GearTrayBuilder(SubScene scene, GearsPuzzleController game, GearPrefabs gears)
{
    public void Build()
    {
        var tray = scene.Add("Tray", new(3.82f, GearSizes.BoardHeight, 0)).Transform;
        GearPanels.AddPanelSounds(scene.Add(GearToys.Tray, parent: tray), GearToys.TraySize);
        game.selectionPanelGroup = tray;
        var prefabs = GearSizes.Colours.Select(gears.AddSmallGear).ToList();
        game.gearUIOptions = [.. Enumerable.Range(0, 4).Select(i => AddSlot(i, tray, prefabs))];
    }

    /// <summary>Adds a tray slot for one gear, which can have any of the colours.</summary>
    /// <param name="prefabs">Gear prefabs for the board, in the order of <see cref="GearSizes.Colours"/>.</param>
    GearUIOption AddSlot(int index, Transform tray, List<SmallGear> prefabs)
    {
        var slot = scene.Add($"Tray gear {index + 1}", parent: tray);
        slot.AddTouchArea(.58f);
        var input = slot.Add<MobbiTouchInput>();
        return slot.Add<GearUIOption>(option =>
        {
            option.touchInput = input;
            option.selectedOptionImage = GearPanels.AddRim(slot, Palette.Milk, GearSizes.TrayRadius + .1f).Require<ModelRenderer>();
            option.gearOptions = [.. GearSizes.Colours.Zip(prefabs, (colour, gear) => AddGearOption(slot.Transform, colour, gear))];
        });
    }

    GearUIOption.GearOption AddGearOption(Transform slot, Colour colour, SmallGear gear)
    {
        var visual = gears.AddWheel(colour, GearSizes.SmallTeeth, GearSizes.TrayRadius, slot);
        visual.Transform.LocalPosition = new(0, 0, GearSizes.GearZ);
        return new(SubScene.MakeTemplate(visual), colour.Mix(Palette.Milk, .4f), gear);
    }
}
