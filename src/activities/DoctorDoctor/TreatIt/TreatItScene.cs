using static Mobbi.DoctorDoctor.TreatItArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.DoctorDoctor;

/// <summary>One big child before a peach curtain, above an open red case.</summary>
sealed class TreatItScene : PracticeRoom
{
    // Units of the canvas for one of the child, and where its feet are.
    const float Unit = 415;
    const float FeetY = -445;

    static readonly Vector2 mouth = new(0, 1.57f);
    static readonly Vector2[] eyes = [new(-.25f, 1.9f), new(.25f, 1.9f)];
    static readonly Vector2[] spots = [new(-.42f, 1.66f), new(.44f, 1.7f), new(.9f, .97f)];

    static readonly (Vector2 At, float Tilt)[] scrapes =
        [(new(.42f, 1.66f), 0), (new(.88f, .98f), 50), (new(-.88f, .98f), -50), (new(.3f, .42f), 17), (new(-.3f, .42f), -17)];
    static readonly (Vector2 At, float Tilt)[] breaks =
        [(new(-.7f, 1.1f), -50), (new(.7f, 1.1f), 50), (new(-.3f, .42f), -17), (new(.3f, .42f), 17)];

    TreatItSceneController room = null!;

    protected override void Build()
    {
        SetUpView(DefaultCameraPosition.Add(y: 8), DefaultCameraTarget.Add(y: 8), "playground", "mus_tiptoe_treatit_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay;
        Add(new WallPanel(Pattern.Folds(new(0xFFC4A0), new(0xFFD8BC))) { HasSkirting = false, Height = 40, Width = 80 }, new(0, 0, 5));
        room = AddController<TreatItSceneController>();
        var sheet = AddSheet(distance: 20);
        room.tapCatcher = sheet.Add("Patient area", new(960, 1240), new(0, 140))
            .Add<UiImage>(static area => area.Colour = Tint.Clear).Add<TapCatcher>();
        sheet.Show("Spotlight", Spotlight, new(1500), new(0, 110));
        sheet.AddSparkles();
        room.patient = sheet.Add("Patients");
        room.patients.AddRange(DDPatientSelector.Children.Select(AddPatient));
        // High enough that bottles begin to pour just above the case.
        room.TippingPoint = sheet.Add("Tipping point", at: new(0, 1130));
        var vacuum = sheet.AddImage("Vacuum", UiTextures.Disc, new(250), new(660, -250));
        vacuum.Colour = Palette.Sky;
        vacuum.Rect.Show("Look", SvgPictures.RenderToy(Toy.Hoover()), new(200), new(0, 8));
        room.hoover = vacuum.Add<UiButton>();
        AddCase(sheet);
        AddReward(sheet);
    }

    Patient AddPatient(CharacterId id)
    {
        const float HeadMiddle = 1.85f, HeadSize = 1.2f;
        var figure = room.patient.Add(id.ToString(), at: new(0, FeetY));
        var patient = figure.Add<Patient>();
        patient.PatientId = id;
        var life = patient.life = figure.Add<PatientAnimation>();
        Put("Body", PracticeCharacters.CreatePortrait(id, Face.Happy, 1.4f, 3, 1024), new(0, 1.4f), 3);
        Expression("Happy face", Face.Happy);
        patient.mouthClosed = Expression("Sad face", Face.Sad);
        patient.nauseaFace = Expression("Sick face", Face.Sick);
        patient.mouthOpen = Expression("Open mouth", Face.Yawning);
        life.laughingFace = Expression("Laughing face", Face.Laughing);
        // Below what is sore: the wrong one shows that it does not help.
        patient.bandages = [.. breaks.Select(mark => Put("Bandage", Wrap, mark.At, .52f, mark.Tilt))];
        patient.plasters = [.. scrapes.Select(mark => Put("Plaster", null, mark.At, .5f, mark.Tilt))];
        patient.eyes = [.. eyes.Select(position => Put("Sore eye", SoreEye, position, .45f))];
        patient.spots = [.. spots.Select(position => Put("Spot", TreatmentArt.Spot, position, .28f))];
        patient.scrapes = [.. scrapes.Select(mark => Put("Scrape", Scrape, mark.At, .3f))];
        patient.breaks = [.. breaks.Select(mark => Put("Sore limb", Break, mark.At, .52f))];
        patient.creams = [.. spots.Select(position => Put("Blob of cream", null, position, .4f))];
        patient.drops = [.. eyes.Select(position => Put("Eye drop", null, position - new Vector2(0, .15f), .3f))];
        patient.medicines = [Put("Mouth", null, mouth - new Vector2(0, .06f), .32f)];
        figure.SetShown(false);
        return patient;

        UiImage Expression(string name, Face face)
        {
            var look = Put(name, PracticeCharacters.CreatePortrait(id, face, HeadMiddle, HeadSize, 352), new(0, HeadMiddle), HeadSize);
            // The other two have their eyes shut anyway.
            if (face is Face.Happy or Face.Sad or Face.Sick)
                life.lids.Add(look.Rect.Show("Shut eyes",
                    PracticeCharacters.CreatePortrait(id, face, HeadMiddle, HeadSize, 352, isBlinking: true),
                    look.Rect.Size));
            return look;
        }

        UiImage Put(string name, Texture? texture, Vector2 position, float size, float tilt = 0)
        {
            var image = figure.Show(name, texture, new(size * Unit), position * Unit);
            image.Tilt(tilt);
            return image;
        }
    }

    void AddCase(UiRect sheet)
    {
        const int Tipped = -110;
        var suitcase = sheet.AddImage("Case", Case, new(1500, 360), new(0, -600)).Rect;
        room.treatments.AddRange(
        [
            Item(Ailment.Eyes, "Eye drops", Dropper(DropColours[0], 0),
                DropColours.Select(static water => Dropper(water, Tipped))).WithPouring(DropColours),
            Item(Ailment.Nausea, "Medicine", Bottle(JuiceColours[0], 0),
            JuiceColours.Select(static juice => Bottle(juice, Tipped))).WithPouring(JuiceColours),
            Item(Ailment.Spots, "Cream", Tube, CreamColours.Select(Cream)),
            room.treatmentPlaster = Item(Ailment.Scrapes, "Plasters", Strip(PlasterColours[0]), PlasterColours.Select(Strip)),
            Item(Ailment.Breaks, "Bandages", Roll(CreamColours[0]), CreamColours.Select(Roll)),
        ]);
        room.treatmentPlaster.minRandomRotation = -35;
        room.treatmentPlaster.maxRandomRotation = 35;

        Treatment Item(Ailment id, string name, Texture idle, IEnumerable<Texture> varieties) =>
            suitcase.AddTreatment(id, name, new(285 * ((int)id - 2), 0), idle, varieties);

        static Texture Strip(Colour colour) => Plaster(colour, SvgPictures.Heart(50, 50, 22, "#E0403A"));
    }

    void AddReward(UiRect sheet)
    {
        var reward = room.reward = sheet.AddReward([Toy.Lollipop(), Toy.IceCream(), Toy.TeddyBear(), Toy.Medal(), Toy.BalloonDog()]);
        reward.starSound = TreatItSceneController.AudioId.sfxAppearStar;
        reward.goneSound = TreatItSceneController.AudioId.sfxCelebrate;
        reward.cheerSounds = [TreatItSceneController.AudioId.sfxFireworksShort, TreatItSceneController.AudioId.sfxCheer];
    }
}
