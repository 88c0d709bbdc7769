using static Mobbi.DoctorDoctor.TreatItArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Sub-scene of the treatment room: a large picture of a child in front of a peach curtain, and the doctor's open red case below.
/// </summary>
sealed class TreatItScene : PracticeRoom
{
    /// <summary>Canvas units per unit of the child's model.</summary>
    const float Unit = 415;

    /// <summary>Y coordinate of the child's feet, in canvas units.</summary>
    const float FeetY = -445;

    /// <summary>Position of the child's mouth, relative to the feet and in units of the child's model.</summary>
    static readonly Vector2 mouth = new(0, 1.57f);

    static readonly Vector2[] eyes = [new(-.25f, 1.9f), new(.25f, 1.9f)];
    static readonly Vector2[] spots = [new(-.42f, 1.66f), new(.44f, 1.7f), new(.9f, .97f)];

    /// <summary>
    /// Positions of scrapes on the child's body, relative to the feet and in units of the child's model, with their tilt in degrees.
    /// </summary>
    static readonly (Vector2 Position, float Tilt)[] scrapes =
        [(new(.42f, 1.66f), 0), (new(.88f, .98f), 50), (new(-.88f, .98f), -50), (new(.3f, .42f), 17), (new(-.3f, .42f), -17)];

    /// <summary>
    /// Positions of broken bones on the child's body, relative to the feet and in units of the child's model, with their tilt in degrees.
    /// </summary>
    static readonly (Vector2 Position, float Tilt)[] fractures =
        [(new(-.7f, 1.1f), -50), (new(.7f, 1.1f), 50), (new(-.3f, .42f), -17), (new(.3f, .42f), 17)];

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
        room.patientRect = canvas.AddChild("Patients");
        room.patients.AddRange(DDPatientSelector.Children.Select(AddPatient));
        // At this height, a bottle begins to pour just above the case.
        room.TippingPoint = canvas.AddChild("Tipping point", position: new(0, 1130));
        var vacuum = canvas.AddImage("Vacuum", UiTextures.Disc, new(250), new(660, -250));
        vacuum.Colour = Palette.Sky;
        vacuum.Rect.AddPicture("Look", SvgPictures.Render(Toy.Hoover()), new(200), new(0, 8));
        room.hooverButton = vacuum.Add<UiButton>();
        AddCase(canvas);
        AddReward(canvas);
    }

    Patient AddPatient(CharacterId id)
    {
        var figure = room.patientRect.AddChild(id.ToString(), position: new(0, FeetY));
        var patient = figure.Add<Patient>();
        patient.PatientId = id;
        patient.patientAnimation = figure.Add<PatientAnimation>();
        AddPicture("Body", PracticeCharacters.CreatePortrait(id, Face.Happy, 1.4f, height: 3, 1024), new(0, 1.4f), size: 3);
        AddFaces();
        // Bandages and plasters are below the sore spots, so that a wrong treatment visibly does not help.
        AddDressings();
        AddInjuries();
        AddRemedies();
        figure.SetShown(false);
        return patient;

        void AddFaces()
        {
            AddFace("Happy face", Face.Happy);
            patient.mouthClosed = AddFace("Sad face", Face.Sad);
            patient.nauseaFace = AddFace("Sick face", Face.Sick);
            patient.mouthOpen = AddFace("Open mouth", Face.Yawning);
            patient.patientAnimation.laughingFace = AddFace("Laughing face", Face.Laughing);
        }

        void AddDressings()
        {
            patient.bandages = [.. fractures.Select(mark => AddPicture("Bandage", Wrap, mark.Position, size: .52f, mark.Tilt))];
            patient.plasters = [.. scrapes.Select(mark => AddPicture("Plaster", texture: null, mark.Position, size: .5f, mark.Tilt))];
        }

        void AddInjuries()
        {
            patient.eyes = [.. eyes.Select(position => AddPicture("Sore eye", SoreEye, position, size: .45f))];
            patient.spots = [.. spots.Select(position => AddPicture("Spot", TreatmentArt.Spot, position, size: .28f))];
            patient.scrapes = [.. scrapes.Select(mark => AddPicture("Scrape", Scrape, mark.Position, size: .3f))];
            patient.fractures = [.. fractures.Select(mark => AddPicture("Sore limb", Break, mark.Position, size: .52f))];
        }

        void AddRemedies()
        {
            patient.creams = [.. spots.Select(position => AddPicture("Blob of cream", texture: null, position, size: .4f))];
            patient.drops = [.. eyes.Select(position => AddPicture("Eye drop", texture: null, position - new Vector2(0, .15f), size: .3f))];
            patient.medicines = [AddPicture("Mouth", texture: null, mouth - new Vector2(0, .06f), size: .32f)];
        }

        UiImage AddFace(string name, Face face)
        {
            const float CentreY = 1.85f, Size = 1.2f;
            const int Pixels = 352;
            var picture = PracticeCharacters.CreatePortrait(id, face, CentreY, Size, Pixels);
            var image = AddPicture(name, picture, new(0, CentreY), Size);
            // The eyes of the other faces are always closed.
            bool canBlink = face is Face.Happy or Face.Sad or Face.Sick;
            if (!canBlink) return image;
            var blinkingPicture = PracticeCharacters.CreatePortrait(id, face, CentreY, Size, Pixels, isBlinking: true);
            patient.patientAnimation.lids.Add(image.Rect.AddPicture("Shut eyes", blinkingPicture, image.Rect.Size));
            return image;
        }

        UiImage AddPicture(string name, Texture? texture, Vector2 position, float size, float tilt = 0)
        {
            var image = figure.AddPicture(name, texture, new(size * Unit), position * Unit);
            image.SetTilt(tilt);
            return image;
        }
    }

    void AddCase(UiRect canvas)
    {
        const int PouringAngle = -110;
        var suitcase = canvas.AddImage("Case", Case, new(1500, 360), new(0, -600)).Rect;
        var tiltedDroppers = DropColours.Select(static colour => CreateDropper(colour, PouringAngle));
        var tiltedBottles = JuiceColours.Select(static colour => CreateBottle(colour, PouringAngle));
        room.treatments.AddRange(
        [
            AddTreatment(Ailment.Eyes, "Eye drops", CreateDropper(DropColours[0], 0), tiltedDroppers).WithPouring(DropColours),
            AddTreatment(Ailment.Nausea, "Medicine", CreateBottle(JuiceColours[0], 0), tiltedBottles).WithPouring(JuiceColours),
            AddTreatment(Ailment.Spots, "Cream", CreamTube, CreamColours.Select(CreateCream)),
            room.treatmentPlaster = AddTreatment(Ailment.Scrapes, "Plasters",
                CreateHeartPlaster(PlasterColours[0]), PlasterColours.Select(CreateHeartPlaster)),
            AddTreatment(Ailment.Breaks, "Bandages", CreateBandageRoll(CreamColours[0]), CreamColours.Select(CreateBandageRoll)),
        ]);
        room.treatmentPlaster.minRandomRotation = -35;
        room.treatmentPlaster.maxRandomRotation = 35;

        Treatment AddTreatment(Ailment id, string name, Texture idle, IEnumerable<Texture> varieties) =>
            suitcase.AddTreatment(id, name, new(285 * ((int)id - 2), 0), idle, varieties);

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
