using static Mobbi.AtTheVet.TreatArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.AtTheVet;

/// <summary>One huge pet before mint tiles, behind an open red suitcase.</summary>
sealed class TreatScene : SubScene
{
    // Units of the canvas.
    const float HeadHeight = 170;
    const float HeadSize = 405;
    const float Top = 750;

    // Counted in radii of the head from its middle, and far enough apart for each to be meant.
    static readonly Vector2 mouth = new(0, -.5f);
    static readonly Vector2 bump = new(.1f, .9f);
    static readonly Vector2[] spots = [new(-.44f, .62f), new(.8f, -.2f), new(-.74f, -.34f)];

    static readonly (Vector2 At, float Tilt)[] scrapes =
        [(new(.44f, .62f), -25), (new(-.44f, .62f), 25), (new(.8f, -.14f), 60), (new(-.8f, -.14f), -60), (new(0, -.92f), 0)];

    TreatItSceneController room = null!;

    protected override void Build()
    {
        LookFrom(DefaultCameraPosition.Add(y: 8), DefaultCameraTarget.Add(y: 8));
        Data.ambientLoop = VetSounds.Book.Clip("ambience_kennel_loop");
        Data.musicLoop = VetSounds.Book.Clip("mus_paws_treat_loop");
        LightingZone.Lighting = LightingPresets.RoomByDay;
        Add(new WallPanel(Pattern.Tiles(new(0xC4EEDF))) { HasSkirting = false, Height = 40, Width = 80 }, new(0, 0, 5));
        room = AddController<TreatItSceneController>();
        room.playsIfIdle = true;
        var sheet = AddCanvas("Sheet", new(2048, 1536)).Rect;
        room.tapCatcher = sheet.Add("Patient area", new(960, 1240), new(0, 140))
            .Add<UiImage>(static area => area.Colour = Tint.Clear).Add<TapCatcher>();
        sheet.Show("Spotlight", Spotlight, new(1500), new(0, 110));
        sheet.Show("Table", TreatArt.Table, new(4000, 640), new(0, -570));
        sheet.AddSparkles();
        room.patient = sheet.Add("Patients");
        room.patients.AddRange(AVETPatientSelector.Pets.Select(AddPatient));
        room.TippingPoint = sheet.Add("Tipping point", at: new(0, 1130));
        var vacuum = sheet.AddImage("Vacuum", UiTextures.Disc, new(250), new(700, -170));
        vacuum.Colour = Palette.Honey;
        vacuum.Rect.Show("Look", SvgPictures.RenderToy(Toy.Hoover()), new(200), new(0, 8));
        room.hoover = vacuum.Add<UiButton>();
        AddSuitcase(sheet);
        var reward = room.reward = sheet.AddReward(
            [Toy.Bone(), Toy.Carrot(), Toy.FishDish(), Toy.Biscuit(), Toy.TennisBall(), Toy.Banana()]);
        reward.starOffset = new(-200, 40);
        reward.starSound = Audio_AtTheVet.SFX.avet_treatpet_star_reveal;
        reward.tapSound = Audio_AtTheVet.SFX.avet_treatpet_star_ontap;
        reward.cheerSounds = [Audio_AtTheVet.SFX.rem_fireworks_mixed, Audio_AtTheVet.SFX.rem_kids_cheer];
    }

    Patient AddPatient(AVETPatientSelector.CharacterId id)
    {
        string species = AVETPatientSelector.SpeciesOf(id);
        var head = PetHead.ForSpecies(species);
        // Those who are high above the eyes are drawn smaller.
        float unit = MathF.Min(HeadSize / head.Radius, (Top - HeadHeight) / (head.Top - head.Middle.Y));
        float radius = unit * head.Radius;
        var figure = room.patient.Add(species, at: new(0, HeadHeight));
        var patient = figure.Add<Patient>();
        patient.charId = id;
        patient.spotFadeSeconds = .5f;
        var life = patient.life = figure.Add<PatientAnimation>();
        life.laughSound = TreatItSceneController.GetPatientAudio(patient, isTreated: true);

        patient.mouthClosed = Feeling("Happy", PetExpression.Happy);
        patient.sadFace = Feeling("Sad", PetExpression.Sad);
        patient.injuredFace = Feeling("Sore eyes", PetExpression.EyesHurt);
        patient.nauseaFace = Feeling("Sick", PetExpression.Sick);
        patient.mouthOpen = Feeling("Mouth open", PetExpression.SaysAah);
        life.laughingFace = Feeling("Laughing", PetExpression.Laughing);
        var open = patient.mouthOpen.Rect;
        patient.tongues = [open.Show("Tongue", Tongue, new(.3f * radius), (mouth - new Vector2(0, .2f)) * radius - open.AnchoredPosition)];
        // Below what is sore: the wrong one shows that it does not help.
        patient.plasters = [.. scrapes.Select(mark => Put("Plaster", null, mark.At, .56f, mark.Tilt))];
        patient.eyes = [.. new float[] { -1, 1 }
            .Select(side => Put("Sore eye", SoreEye, head.Eye / head.Radius * new Vector2(side, 1), .46f))];
        patient.spots = [.. spots.Select(position => Put("Spot", TreatmentArt.Spot, position, .36f))];
        patient.scrapes = [.. scrapes.Select(mark => Put("Scrape", Scrape, mark.At, .36f))];
        patient.bump = Put("Bump", Bump, bump, .56f);
        patient.breaks = [Put("Sore bump", Break, bump, .4f)];
        patient.bandages = [Put("Ice", IceMark, bump, .66f)];
        patient.creams = [.. spots.Select(position => Put("Blob of cream", null, position, .44f))];
        patient.drops = [.. patient.eyes.Select(eye =>
            Put("Eye drop", null, eye.Rect.AnchoredPosition / radius - new Vector2(0, .15f), .32f))];
        patient.medicines = [Put("Mouth", null, mouth - new Vector2(0, .1f), .36f)];
        figure.SetShown(false);
        return patient;

        UiImage Feeling(string name, PetExpression look)
        {
            float middle = (head.Top + head.Low) / 2;
            float height = head.Top - head.Low;
            var image = figure.Show(name, null, new(height * unit), new(0, (middle - head.Middle.Y) * unit));
            patient.faces.Add((image, () => look.Take(species, new(0, middle), height, 800, 800)));
            if (look.Blinks)
            {
                float strip = .6f * head.Radius;
                var lids = image.Rect.Show("Shut eyes", null, new Vector2(4, 1) * strip * unit,
                    new(0, (head.Middle.Y + head.Eye.Y - middle) * unit));
                patient.lids.Add((lids, () => (look with { EyesShut = 1 })
                    .Take(species, head.Middle + head.Eye with { X = 0 }, strip, 512, 128)));
                life.lids.Add(lids);
            }
            return image;
        }

        UiImage Put(string name, Texture? texture, Vector2 position, float size, float tilt = 0)
        {
            var image = figure.Show(name, texture, new(size * radius), position * radius);
            image.Tilt(tilt);
            return image;
        }
    }

    void AddSuitcase(UiRect sheet)
    {
        const int Tipped = -110;
        sheet.AddImage("Suitcase", Suitcase, new(1500, 570), new(0, -562));
        var tray = sheet.Add("Tray", at: new(0, -628));
        room.treatments.AddRange(
        [
            Item(Ailment.Eyes, "Eye drops", Dropper(DropColours[0], 0),
                DropColours.Select(static water => Dropper(water, Tipped))).WithPouring(DropColours),
            Item(Ailment.Nausea, "Medicine", Bottle(JuiceColours[0], 0),
            JuiceColours.Select(static juice => Bottle(juice, Tipped))).WithPouring(JuiceColours),
            Item(Ailment.Spots, "Cream", Tube, CreamColours.Select(Cream)),
            room.treatmentPlaster = Item(Ailment.Scrapes, "Plasters", Strip(PlasterColours[0]), PlasterColours.Select(Strip)),
            Item(Ailment.Breaks, "Ice pack", IcePack(DropColours[0]), DropColours.Select(IcePack)),
        ]);
        room.treatmentPlaster.minRandomRotation = -35;
        room.treatmentPlaster.maxRandomRotation = 35;

        Treatment Item(Ailment id, string name, Texture idle, IEnumerable<Texture> varieties) =>
            tray.AddTreatment(id, name, new(285 * ((int)id - 2), 0), idle, varieties);
    }
}
