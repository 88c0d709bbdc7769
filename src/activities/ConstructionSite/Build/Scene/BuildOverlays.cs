namespace Mobbi.ConstructionSite;

/// <summary>Builds the sign with the picture of the house, and the canvas for the enlarged picture and the reward star.</summary>
static class BuildOverlays
{
    /// <summary>
    /// Adds the sign with the picture of the house, the enlarged picture, and the star that rewards the player for a finished house.
    /// </summary>
    public static BuildItUIController AddOverlays(this SubScene scene, BuildItController site)
    {
        var canvas = scene.AddCanvas("Overlays", new(2400, 1500)).Rect;
        canvas.RequireInParents<UiRoot>().SortingOrder = 2;
        var ui = scene.Add<BuildItUIController>();
        ui.buildItController = site;
        ui.confetti = [AddConfetti(-3.5f), AddConfetti(2.5f)];
        scene.AddSign(ui);
        AddHousePicture(ui, canvas);
        AddStar(ui, canvas);
        return ui;

        ParticleSystem AddConfetti(float x) =>
            scene.Add(ParticleEffect.Confetti, new(x, 0, 0), scale: 1.5f).Require<ParticleSystem>();
    }

    static void AddHousePicture(BuildItUIController ui, UiRect canvas)
    {
        var blocker = canvas.AddChild("Blocker").FillParent().Add<UiImage>();
        blocker.Colour = ((RgbaColour)Palette.Night).WithAlpha(.3f);
        blocker.Object.Add<PointerRelay>().Down = _ => ui.ShakeAsPrompt();
        ui.backgroundBlocker = blocker.Object;
        var sheet = canvas.AddImage("House picture", BuildModels.BlueprintSheet, new(1500, 1370));
        sheet.Add<PointerRelay>().Down = _ => ui.MinimizeReferenceImage();
        ui.referenceImage = sheet.Transform;
        ui.houseImage = sheet.Rect.AddImage("House", BuildModels.BlueprintSheet, new(1170));
    }

    static void AddStar(BuildItUIController ui, UiRect canvas)
    {
        var starPlace = canvas.AddChild("Star anchor", position: new(-620, 400));
        ui.collectedStarBackground = starPlace.Transform;
        var picture = new Portrait(Toy.Star()) { Width = 512, Yaw = 0, Pitch = 0 }.CreateTexture();
        ui.collectedStar = starPlace.AddImage("Star", picture, new(520)).Transform;
        ui.collectedStar.Object.Add<PointerRelay>().Down = _ => ui.OnTap();
    }

    static void AddSign(this SubScene scene, BuildItUIController ui)
    {
        var sign = scene.Add("Sign", new(6.1f, 0, -.3f), new(0, 12, 0)).AddPart("Board", BuildModels.Sign)
            .WithBoxCollider(new(1.9f, BuildModels.SignBoardHeight, .2f), new(0, BuildModels.SignBoardY, 0), isTrigger: true);
        sign.AddTapResponse(sound: "paper_rustle", movement: "Shake");
        var sheet = sign.AddChild("Sheet", new(0, BuildModels.SignBoardY, -.03f)).Add<SpriteRenderer>();
        sheet.Texture = BuildModels.BlueprintSheet;
        sheet.Size = new(1.7f, 1.55f);
        var house = sheet.Object.AddChild("House", new(0, 0, -.02f)).Add<SpriteRenderer>();
        house.Size = new(1.35f);
        house.SortingOrder = 1;
        house.Texture = ui.buildItController.buildBlueprints[0].referenceImage;
        ui.backgroundReferenceImage = sheet;
        ui.houseInspirationImage = house;
    }
}
