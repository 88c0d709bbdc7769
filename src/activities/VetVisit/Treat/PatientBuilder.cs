using static Mobbi.AtTheVet.TreatmentRoomArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.AtTheVet;

/// <summary>Builds the picture of a pet in the treatment room, with its facial expressions and the marks of its ailments.</summary>
sealed class PatientBuilder
{
    /// <summary>Height of the centre of a pet's head, in canvas units.</summary>
    const float HeadHeight = 170;

    /// <summary>Maximum radius of a pet's head, in canvas units. Pets with tall heads or ears are scaled down further.</summary>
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

    readonly string species;
    readonly PetHead head;
    readonly float pixelsPerUnit;

    /// <summary>Radius of the pet's head, in canvas units.</summary>
    readonly float radius;

    readonly UiRect petRect;
    readonly Patient patient;

    /// <summary>Adds an empty picture of a pet to a canvas.</summary>
    public PatientBuilder(UiRect parent, AVETPatientSelector.CharacterId id)
    {
        species = AVETPatientSelector.GetSpecies(id);
        head = PetHead.ForSpecies(species);
        float maxScaleForEars = (MaxEarHeight - HeadHeight) / (head.Top - head.Centre.Y);
        pixelsPerUnit = MathF.Min(HeadSize / head.Radius, maxScaleForEars);
        radius = pixelsPerUnit * head.Radius;
        petRect = parent.AddChild(species, position: new(0, HeadHeight));
        patient = petRect.Add<Patient>();
        patient.charId = id;
        patient.spotFadeSeconds = .5f;
        patient.patientAnimation = petRect.Add<PatientAnimation>();
        patient.patientAnimation.laughSound = TreatItSceneController.GetPatientAudio(patient, isTreated: true);
    }

    /// <summary>Adds the facial expressions and the marks of ailments to the picture, and hides it until the pet's turn.</summary>
    public Patient Build()
    {
        AddFaces();
        AddTongue();
        AddMarks();
        petRect.SetShown(false);
        return patient;
    }

    void AddFaces()
    {
        patient.mouthClosed = CreateFace("Happy", PetExpression.Happy);
        patient.sadFace = CreateFace("Sad", PetExpression.Sad);
        patient.injuredFace = CreateFace("Sore eyes", PetExpression.EyesHurt);
        patient.nauseaFace = CreateFace("Sick", PetExpression.Sick);
        patient.mouthOpen = CreateFace("Mouth open", PetExpression.SaysAah);
        patient.patientAnimation.laughingFace = CreateFace("Laughing", PetExpression.Laughing);
    }

    UiImage CreateFace(string name, PetExpression expression)
    {
        float centreY = (head.Top + head.BottomHeight) / 2;
        float height = head.Top - head.BottomHeight;
        Vector2 position = new(0, (centreY - head.Centre.Y) * pixelsPerUnit);
        var image = petRect.AddPicture(name, texture: null, new(height * pixelsPerUnit), position);
        patient.AddFace(image, () => expression.RenderPortrait(species, new(0, centreY), height, width: 800, height: 800));
        if (expression.Blinks) CreateEyelids(image, expression, centreY);
        return image;
    }

    void CreateEyelids(UiImage face, PetExpression expression, float faceCentreY)
    {
        float height = .6f * head.Radius;
        Vector2 position = new(0, (head.Centre.Y + head.Eye.Y - faceCentreY) * pixelsPerUnit);
        var eyelids = face.Rect.AddPicture("Shut eyes", texture: null, new Vector2(4, 1) * height * pixelsPerUnit, position);
        var withClosedEyes = expression with { EyesShut = 1 };
        patient.AddEyelids(eyelids, () =>
            withClosedEyes.RenderPortrait(species, head.Centre + head.Eye with { X = 0 }, height, width: 512, height: 128));
        patient.patientAnimation.eyelids.Add(eyelids);
    }

    void AddTongue()
    {
        // Beaks open higher up than muzzles.
        Vector2 tongue = species is "duck" or "toucan" or "budgie" ? new(0, -.45f) : new(0, -.7f);
        var openMouth = patient.mouthOpen.Rect;
        var position = tongue * radius - openMouth.AnchoredPosition;
        patient.tongues = [openMouth.AddPicture("Tongue", Tongue, new(.3f * radius), position)];
    }

    void AddMarks()
    {
        // Plasters are below the sore spots, so that a wrong treatment visibly does not help.
        patient.plasters = [.. scrapes.Select(mark => AddMark("Plaster", texture: null, mark.Position, size: .56f, mark.Tilt))];
        AddSoreSpots();
        AddRemedies();
    }

    void AddSoreSpots()
    {
        const float SmallMark = .36f;
        var rightEye = head.Eye / head.Radius;
        var leftEye = rightEye * new Vector2(-1, 1);
        patient.eyes = [AddMark("Sore eye", SoreEye, leftEye, size: .46f), AddMark("Sore eye", SoreEye, rightEye, size: .46f)];
        patient.spots = [.. spots.Select(position => AddMark("Spot", TreatmentArt.Spot, position, SmallMark))];
        patient.scrapes = [.. scrapes.Select(mark => AddMark("Scrape", Scrape, mark.Position, SmallMark))];
        patient.bump = AddMark("Bump", Bump, bump, size: .56f);
        patient.fractures = [AddMark("Sore bump", SoreBump, bump, size: .4f)];
    }

    void AddRemedies()
    {
        Vector2 belowEye = new(0, -.15f);
        Vector2 belowMouth = new(0, -.1f);
        patient.bandages = [AddMark("Ice", IceMark, bump, size: .66f)];
        patient.creams = [.. spots.Select(position => AddMark("Cream blob", texture: null, position, size: .44f))];
        patient.drops = [.. patient.eyes.Select(eye =>
            AddMark("Eye drop", texture: null, eye.Rect.AnchoredPosition / radius + belowEye, size: .32f))];
        patient.medicines = [AddMark("Mouth", texture: null, mouth + belowMouth, size: .36f)];
    }

    /// <summary>Adds a mark, such as a sore spot or a plaster, to the pet's head.</summary>
    /// <param name="position">Position relative to the centre of the head, in head radii.</param>
    /// <param name="size">Width and height, in head radii.</param>
    /// <param name="tilt">Rotation in degrees.</param>
    UiImage AddMark(string name, Texture? texture, Vector2 position, float size, float tilt = 0)
    {
        var image = petRect.AddPicture(name, texture, new(size * radius), position * radius);
        image.SetTilt(tilt);
        return image;
    }
}
