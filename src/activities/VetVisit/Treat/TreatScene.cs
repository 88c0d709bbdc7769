using static Mobbi.AtTheVet.TreatmentRoomArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.AtTheVet;

/// <summary>
/// Sub-scene of the vet's treatment room: a large picture of a pet in front of mint tiles, and an open red suitcase with remedies below.
/// </summary>
sealed class TreatScene : SubScene
{
    /// <summary>Height of the centre of a pet's head, in canvas units.</summary>
    const float HeadHeight = 170;

    /// <summary>Radius of a pet's head, in canvas units. Pets with high heads or ears are smaller.</summary>
    const float HeadSize = 405;

    /// <summary>Maximum height of a pet's ears, in canvas units.</summary>
    const float MaxEarHeight = 750;

    // Position of the mouth relative to the centre of a pet's head, in radii of the head. This position and the following ones are far
    // enough apart for the player to hit each one. Tilts are in degrees.
    static readonly Vector2 mouth = new(0, -.5f);
    static readonly Vector2 bump = new(.1f, .9f);
    static readonly Vector2[] spots = [new(-.44f, .62f), new(.8f, -.2f), new(-.74f, -.34f)];

    static readonly (Vector2 Position, float Tilt)[] scrapes =
        [(new(.44f, .62f), -25), (new(-.44f, .62f), 25), (new(.8f, -.14f), 60), (new(-.8f, -.14f), -60), (new(0, -.92f), 0)];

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
        controller.tapCatcher = sheet.AddChild("Patient area", new(960, 1240), new(0, 140))
            .Add<UiImage>(static area => area.Colour = RgbaColour.Clear).Add<TapCatcher>();
        sheet.AddPicture("Spotlight", Spotlight, new(1500), new(0, 110));
        sheet.AddPicture("Table", TreatmentRoomArt.Table, new(4000, 640), new(0, -570));
        sheet.AddSparkles();
        controller.patientRect = sheet.AddChild("Patients");
        controller.patients.AddRange(AVETPatientSelector.Pets.Select(AddPatient));
        controller.TippingPoint = sheet.AddChild("Tipping point", position: new(0, 1130));
        controller.hooverButton = AddVacuum(sheet);
        AddSuitcase(sheet);
        AddReward(sheet);
    }

    static UiButton AddVacuum(UiRect sheet)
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

    Patient AddPatient(AVETPatientSelector.CharacterId id)
    {
        string species = AVETPatientSelector.GetSpecies(id);
        var head = PetHead.ForSpecies(species);
        float maxScaleForEars = (MaxEarHeight - HeadHeight) / (head.Top - head.Middle.Y);
        float pixelsPerUnit = MathF.Min(HeadSize / head.Radius, maxScaleForEars);
        float radius = pixelsPerUnit * head.Radius;
        var figure = controller.patientRect.AddChild(species, position: new(0, HeadHeight));
        var patient = figure.Add<Patient>();
        patient.charId = id;
        patient.spotFadeSeconds = .5f;
        patient.patientAnimation = figure.Add<PatientAnimation>();
        patient.patientAnimation.laughSound = TreatItSceneController.GetPatientAudio(patient, isTreated: true);

        patient.mouthClosed = AddFace("Happy", PetExpression.Happy);
        patient.sadFace = AddFace("Sad", PetExpression.Sad);
        patient.injuredFace = AddFace("Sore eyes", PetExpression.EyesHurt);
        patient.nauseaFace = AddFace("Sick", PetExpression.Sick);
        patient.mouthOpen = AddFace("Mouth open", PetExpression.SaysAah);
        patient.patientAnimation.laughingFace = AddFace("Laughing", PetExpression.Laughing);
        var openMouth = patient.mouthOpen.Rect;
        var tonguePosition = (mouth - new Vector2(0, .2f)) * radius - openMouth.AnchoredPosition;
        patient.tongues = [openMouth.AddPicture("Tongue", Tongue, new(.3f * radius), tonguePosition)];
        AddMarks();
        figure.SetShown(false);
        return patient;

        UiImage AddFace(string name, PetExpression expression)
        {
            float centreY = (head.Top + head.BottomHeight) / 2;
            float height = head.Top - head.BottomHeight;
            Vector2 position = new(0, (centreY - head.Middle.Y) * pixelsPerUnit);
            var image = figure.AddPicture(name, texture: null, new(height * pixelsPerUnit), position);
            patient.AddFace(image, () => expression.RenderPortrait(species, new(0, centreY), height, width: 800, height: 800));
            if (expression.Blinks) AddLids(image, expression, centreY);
            return image;
        }

        void AddLids(UiImage face, PetExpression expression, float faceCentreY)
        {
            float height = .6f * head.Radius;
            Vector2 position = new(0, (head.Middle.Y + head.Eye.Y - faceCentreY) * pixelsPerUnit);
            var lids = face.Rect.AddPicture("Shut eyes", texture: null, new Vector2(4, 1) * height * pixelsPerUnit, position);
            var withClosedEyes = expression with { EyesShut = 1 };
            patient.AddLids(lids, () =>
                withClosedEyes.RenderPortrait(species, head.Middle + head.Eye with { X = 0 }, height, width: 512, height: 128));
            patient.patientAnimation.lids.Add(lids);
        }

        void AddMarks()
        {
            // Plasters are below the sore spots, so that a wrong treatment visibly does not help.
            patient.plasters = [.. scrapes.Select(mark => AddMark("Plaster", texture: null, mark.Position, size: .56f, mark.Tilt))];
            var rightEye = head.Eye / head.Radius;
            var leftEye = rightEye * new Vector2(-1, 1);
            patient.eyes = [AddMark("Sore eye", SoreEye, leftEye, size: .46f), AddMark("Sore eye", SoreEye, rightEye, size: .46f)];
            patient.spots = [.. spots.Select(position => AddMark("Spot", TreatmentArt.Spot, position, size: .36f))];
            patient.scrapes = [.. scrapes.Select(mark => AddMark("Scrape", Scrape, mark.Position, size: .36f))];
            patient.bump = AddMark("Bump", Bump, bump, size: .56f);
            patient.fractures = [AddMark("Sore bump", SoreBump, bump, size: .4f)];
            patient.bandages = [AddMark("Ice", IceMark, bump, size: .66f)];
            patient.creams = [.. spots.Select(position => AddMark("Blob of cream", texture: null, position, size: .44f))];
            patient.drops = [.. patient.eyes.Select(eye =>
                AddMark("Eye drop", texture: null, eye.Rect.AnchoredPosition / radius - new Vector2(0, .15f), size: .32f))];
            patient.medicines = [AddMark("Mouth", texture: null, mouth - new Vector2(0, .1f), size: .36f)];
        }

        UiImage AddMark(string name, Texture? texture, Vector2 position, float size, float tilt = 0)
        {
            var image = figure.AddPicture(name, texture, new(size * radius), position * radius);
            image.SetTilt(tilt);
            return image;
        }
    }

    void AddSuitcase(UiRect sheet)
    {
        const int PouringAngle = -110;
        sheet.AddImage("Suitcase", Suitcase, new(1500, 570), new(0, -562));
        var tray = sheet.AddChild("Tray", position: new(0, -628));
        var pouringDroppers = DropColours.Select(static colour => CreateDropper(colour, PouringAngle));
        var pouringBottles = JuiceColours.Select(static colour => CreateBottle(colour, PouringAngle));
        var eyeDrops = AddTreatment(Ailment.Eyes, "Eye drops", CreateDropper(DropColours[0], 0), pouringDroppers);
        eyeDrops.WithPouring(DropColours);
        var medicine = AddTreatment(Ailment.Nausea, "Medicine", CreateBottle(JuiceColours[0], 0), pouringBottles);
        medicine.WithPouring(JuiceColours);
        var cream = AddTreatment(Ailment.Spots, "Cream", CreamTube, CreamColours.Select(CreateCream));
        var plasters = AddTreatment(Ailment.Scrapes, "Plasters", CreatePlaster(PlasterColours[0]), PlasterColours.Select(CreatePlaster));
        plasters.minRandomRotation = -35;
        plasters.maxRandomRotation = 35;
        var icePack = AddTreatment(Ailment.Breaks, "Ice pack", CreateIcePack(DropColours[0]), DropColours.Select(CreateIcePack));
        controller.treatmentPlaster = plasters;
        controller.treatments.AddRange([eyeDrops, medicine, cream, plasters, icePack]);

        Treatment AddTreatment(Ailment id, string name, Texture idle, IEnumerable<Texture> varieties) =>
            tray.AddTreatment(id, name, new(285 * ((int)id - 2), 0), idle, varieties);
    }
}
