using static Mobbi.DoctorDoctor.TreatItArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Treatment room sub-scene: a large picture of the patient in front of a peach curtain, and the doctor's open red case below.
/// </summary>
sealed class TreatItScene : DoctorSubScene
{
    TreatItSceneController room = null!;

    protected override void Build()
    {
        SetUpView(DefaultCameraPosition.Add(y: 8), DefaultCameraTarget.Add(y: 8), ambience: "playground", "mus_tiptoe_treatit_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay;
        Add(new WallPanel(Pattern.Folds(new(0xFFC4A0), new(0xFFD8BC))) { HasSkirting = false, Height = 40, Width = 80 }, new(0, 0, 5));
        room = AddController<TreatItSceneController>();
        var canvas = AddFlatCanvas(distance: 20);
        room.tapCatcher = canvas.AddChild("Patient area", new(960, 1240), new(0, 140))
            .Add<UiImage>(static area => area.Colour = RgbaColour.Clear).Add<TapCatcher>();
        canvas.AddPicture("Spotlight", Spotlight, new(1500), new(0, 110));
        canvas.AddSparkles();
        AddPatients(canvas);
        // At this height, a bottle begins to pour just above the case.
        room.TippingPoint = canvas.AddChild("Tipping point", position: new(0, 1130));
        room.hooverButton = AddVacuumButton(canvas);
        AddCase(canvas);
        AddReward(canvas);
    }

    void AddPatients(UiRect canvas)
    {
        const float FeetY = -445;
        room.patientRect = canvas.AddChild("Patients");
        foreach (var id in DDPatientSelector.Children)
        {
            var figure = room.patientRect.AddChild(id.ToString(), position: new(0, FeetY));
            room.patients.Add(new PatientBuilder(figure, id).Build());
            figure.SetShown(false);
        }
    }

    static UiButton AddVacuumButton(UiRect canvas)
    {
        var vacuum = canvas.AddImage("Vacuum", UiTextures.Disc, new(250), new(660, -250));
        vacuum.Colour = Palette.Sky;
        vacuum.Rect.AddPicture("Look", SvgPictures.Render(Toy.Hoover()), new(200), new(0, 8));
        return vacuum.Add<UiButton>();
    }

    void AddCase(UiRect canvas)
    {
        const int PouringAngle = -110;
        var suitcase = canvas.AddImage("Case", Case, new(1500, 360), new(0, -600)).Rect;
        var tiltedDroppers = DropColours.Select(static colour => CreateDropper(colour, PouringAngle));
        var tiltedBottles = JuiceColours.Select(static colour => CreateBottle(colour, PouringAngle));
        room.treatments.AddRange(
        [
            AddTreatment(Ailment.Eyes, "Eye drops", CreateDropper(DropColours[0], tilt: 0), tiltedDroppers).WithPouring(DropColours),
            AddTreatment(Ailment.Nausea, "Medicine", CreateBottle(JuiceColours[0], tilt: 0), tiltedBottles).WithPouring(JuiceColours),
            AddTreatment(Ailment.Spots, "Cream", CreamTube, CreamColours.Select(CreateCream)),
            room.treatmentPlaster = AddTreatment(Ailment.Scrapes, "Plasters",
                CreateHeartPlaster(PlasterColours[0]), PlasterColours.Select(CreateHeartPlaster)),
            AddTreatment(Ailment.Breaks, "Bandages", CreateBandageRoll(CreamColours[0]), CreamColours.Select(CreateBandageRoll)),
        ]);
        room.treatmentPlaster.minRandomRotation = -35;
        room.treatmentPlaster.maxRandomRotation = 35;

        // The treatments lie side by side in the order of the ailments, with the cream for spots in the middle.
        Treatment AddTreatment(Ailment id, string name, Texture idle, IEnumerable<Texture> varieties)
        {
            const float Spacing = 285;
            Vector2 position = new(Spacing * (id - Ailment.Spots), 0);
            return suitcase.AddTreatment(id, name, position, idle, varieties);
        }

        static Texture CreateHeartPlaster(Colour colour) => CreatePlaster(colour, SvgPictures.Heart(50, 50, size: 22, "#E0403A"));
    }

    void AddReward(UiRect canvas)
    {
        var reward = canvas.AddReward([Toy.Lollipop(), Toy.IceCream(), Toy.TeddyBear(), Toy.Medal(), Toy.BalloonDog()]);
        room.reward = reward;
        reward.starSound = TreatItSceneController.AudioId.sfxAppearStar;
        reward.starVanishSound = TreatItSceneController.AudioId.sfxCelebrate;
        reward.cheerSounds = [TreatItSceneController.AudioId.sfxFireworksShort, TreatItSceneController.AudioId.sfxCheer];
    }
}
