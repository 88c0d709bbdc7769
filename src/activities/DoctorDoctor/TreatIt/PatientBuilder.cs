using static Mobbi.DoctorDoctor.TreatItArt;
using static Toybox.Toys.Practices.TreatmentArt;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Builds the large picture of a patient in the treatment room, with facial expressions, injuries and remedies. Positions and sizes are in
/// units of the patient's model, relative to the feet.
/// </summary>
/// <param name="figure">Empty UI element at the patient's feet, to which the pictures are added.</param>
sealed class PatientBuilder(UiRect figure, CharacterId id)
{
    /// <summary>Canvas units per unit of the patient's model.</summary>
    const float CanvasScale = 415;

    /// <summary>Y coordinate of the centre of the patient's face.</summary>
    const float FaceY = 1.85f;

    const float FaceSize = 1.2f;

    static readonly Vector2 mouth = new(0, 1.57f);
    static readonly Vector2[] eyes = [new(-.25f, 1.9f), new(.25f, 1.9f)];
    static readonly Vector2[] spots = [new(-.42f, 1.66f), new(.44f, 1.7f), new(.9f, .97f)];

    /// <summary>Positions of the patient's scrapes, and rotation of the plaster on each, in degrees.</summary>
    static readonly (Vector2 Position, float Tilt)[] scrapes =
        [(new(.42f, 1.66f), 0), (new(.88f, .98f), 50), (new(-.88f, .98f), -50), (new(.3f, .42f), 17), (new(-.3f, .42f), -17)];

    /// <summary>Positions of the patient's fractures, and rotation of the bandage on each, in degrees.</summary>
    static readonly (Vector2 Position, float Tilt)[] fractures =
        [(new(-.7f, 1.1f), -50), (new(.7f, 1.1f), 50), (new(-.3f, .42f), -17), (new(.3f, .42f), 17)];

    public Patient Build()
    {
        var patient = figure.Add<Patient>();
        patient.PatientId = id;
        patient.patientAnimation = figure.Add<PatientAnimation>();
        AddPicture("Body", DoctorCharacters.CreatePortrait(id, Face.Happy, 1.4f, height: 3, 1024), new(0, 1.4f), size: 3);
        AddFaces(patient);
        // Bandages and plasters are below the sore spots, so that a wrong treatment visibly does not help.
        AddDressings(patient);
        AddInjuries(patient);
        AddRemedies(patient);
        return patient;
    }

    void AddFaces(Patient patient)
    {
        AddBlinkingFace("Happy face", Face.Happy);
        patient.mouthClosed = AddBlinkingFace("Sad face", Face.Sad);
        patient.nauseaFace = AddBlinkingFace("Sick face", Face.Sick);
        patient.mouthOpen = AddFace("Open mouth", Face.Yawning);
        patient.patientAnimation.laughingFace = AddFace("Laughing face", Face.Laughing);

        UiImage AddBlinkingFace(string name, Face face)
        {
            var image = AddFace(name, face);
            var lids = image.Rect.AddPicture("Shut eyes", CreateFacePicture(face, isBlinking: true), image.Rect.Size);
            patient.patientAnimation.eyelids.Add(lids);
            return image;
        }
    }

    void AddDressings(Patient patient)
    {
        patient.bandages = [.. fractures.Select(limb => AddPicture("Bandage", Wrap, limb.Position, size: .52f, limb.Tilt))];
        patient.plasters = [.. scrapes.Select(scrape => AddPicture("Plaster", texture: null, scrape.Position, size: .5f, scrape.Tilt))];
    }

    void AddInjuries(Patient patient)
    {
        patient.eyes = [.. eyes.Select(position => AddPicture("Sore eye", SoreEye, position, size: .45f))];
        patient.spots = [.. spots.Select(position => AddPicture("Spot", TreatmentArt.Spot, position, size: .28f))];
        patient.scrapes = [.. scrapes.Select(scrape => AddPicture("Scrape", Scrape, scrape.Position, size: .3f))];
        patient.fractures = [.. fractures.Select(limb => AddPicture("Sore limb", Break, limb.Position, size: .52f))];
    }

    void AddRemedies(Patient patient)
    {
        patient.creams = [.. spots.Select(position => AddPicture("Cream blob", texture: null, position, size: .4f))];
        patient.drops = [.. eyes.Select(position => AddPicture("Eye drop", texture: null, position - new Vector2(0, .15f), size: .3f))];
        patient.medicines = [AddPicture("Mouth", texture: null, mouth - new Vector2(0, .06f), size: .32f)];
    }

    UiImage AddFace(string name, Face face) => AddPicture(name, CreateFacePicture(face), new(0, FaceY), FaceSize);

    Texture CreateFacePicture(Face face, bool isBlinking = false) =>
        DoctorCharacters.CreatePortrait(id, face, FaceY, FaceSize, 352, isBlinking: isBlinking);

    UiImage AddPicture(string name, Texture? texture, Vector2 position, float size, float tilt = 0)
    {
        var image = figure.AddPicture(name, texture, new(size * CanvasScale), position * CanvasScale);
        image.SetTilt(tilt);
        return image;
    }
}
