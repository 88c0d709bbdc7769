using static Mobbi.AtTheVet.TreatmentRoomArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.AtTheVet;

/// <summary>
/// Treatment room sub-scene at the vet's: a large picture of a pet in front of mint tiles, above an open red suitcase of remedies.
/// </summary>
sealed class TreatScene : SubScene
{
    /// <summary>Distance between the centres of neighbouring compartments in the suitcase, in canvas units.</summary>
    const float CompartmentSpacing = 285;

    TreatItSceneController controller = null!;

    protected override void Build()
    {
        LookFrom(DefaultCameraPosition.Add(y: 8), DefaultCameraTarget.Add(y: 8));
        ViewSettings.ambientLoop = VetSounds.Book.GetClip("ambience_kennel_loop");
        ViewSettings.musicLoop = VetSounds.Book.GetClip("mus_paws_treat_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay;
        Add(new WallPanel(Pattern.Tiles(new(0xC4EEDF))) { HasSkirting = false, Height = 40, Width = 80 }, new(0, 0, 5));
        controller = AddController<TreatItSceneController>();
        controller.playsIfIdle = true;
        var sheet = AddCanvas("Sheet", new(2048, 1536)).Rect;
        AddTable(sheet);
        AddPatients(sheet);
        controller.hooverButton = AddVacuumButton(sheet);
        AddSuitcase(sheet);
        AddReward(sheet);
    }

    void AddTable(UiRect sheet)
    {
        controller.tapCatcher = sheet.AddChild("Patient area", new(960, 1240), new(0, 140))
            .Add<UiImage>(static area => area.Colour = RgbaColour.Clear).Add<TapCatcher>();
        sheet.AddPicture("Spotlight", Spotlight, new(1500), new(0, 110));
        sheet.AddPicture("Table", TreatmentRoomArt.Table, new(4000, 640), new(0, -570));
        sheet.AddSparkles();
    }

    void AddPatients(UiRect sheet)
    {
        controller.patientRect = sheet.AddChild("Patients");
        controller.patients.AddRange(AVETPatientSelector.Pets.Select(pet => new PatientBuilder(controller.patientRect, pet).Build()));
        controller.TippingPoint = sheet.AddChild("Tipping point", position: new(0, 1130));
    }

    static UiButton AddVacuumButton(UiRect sheet)
    {
        var vacuum = sheet.AddImage("Vacuum", UiTextures.Disc, new(250), new(700, -170));
        vacuum.Colour = Palette.Honey;
        vacuum.Rect.AddPicture("Look", SvgPictures.Render(Toy.Hoover()), new(200), new(0, 8));
        return vacuum.Add<UiButton>();
    }

    void AddReward(UiRect sheet)
    {
        var reward = sheet.AddReward([Toy.Bone(), Toy.Carrot(), Toy.FishDish(), Toy.Biscuit(), Toy.TennisBall(), Toy.Banana()]);
        controller.reward = reward;
        reward.starOffset = new(-200, 40);
        reward.starSound = Audio_AtTheVet.SFX.avet_treatpet_star_reveal;
        reward.tapSound = Audio_AtTheVet.SFX.avet_treatpet_star_ontap;
        reward.cheerSounds = [Audio_AtTheVet.SFX.rem_fireworks_mixed, Audio_AtTheVet.SFX.rem_kids_cheer];
    }

    /// <summary>Adds the suitcase, with a remedy in each compartment.</summary>
    void AddSuitcase(UiRect sheet)
    {
        const int PouringTilt = -110;
        sheet.AddImage("Suitcase", Suitcase, new(1500, 570), new(0, -562));
        var tray = sheet.AddChild("Tray", position: new(0, -628));
        AddRemedy(Ailment.Eyes, "Eye drops", CreateDropper(DropColours[0], tilt: 0),
            DropColours.Select(static colour => CreateDropper(colour, PouringTilt))).WithPouring(DropColours);
        AddRemedy(Ailment.Nausea, "Medicine", CreateBottle(JuiceColours[0], tilt: 0),
            JuiceColours.Select(static colour => CreateBottle(colour, PouringTilt))).WithPouring(JuiceColours);
        AddRemedy(Ailment.Spots, "Cream", CreamTube, CreamColours.Select(CreateCream));
        var plasters = AddRemedy(Ailment.Scrapes, "Plasters", CreatePlaster(PlasterColours[0]), PlasterColours.Select(CreatePlaster));
        plasters.minRandomRotation = -35;
        plasters.maxRandomRotation = 35;
        controller.treatmentPlaster = plasters;
        AddRemedy(Ailment.Breaks, "Ice pack", CreateIcePack(DropColours[0]), DropColours.Select(CreateIcePack));

        Treatment AddRemedy(Ailment ailment, string name, Texture idle, IEnumerable<Texture> varieties)
        {
            int compartment = controller.treatments.Count;
            Vector2 position = new((compartment - (CompartmentCount - 1) / 2) * CompartmentSpacing, 0);
            var remedy = tray.AddTreatment(ailment, name, position, idle, varieties);
            controller.treatments.Add(remedy);
            return remedy;
        }
    }
}
