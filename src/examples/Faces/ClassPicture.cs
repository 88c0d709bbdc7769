using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>
/// Example scene with a school class on a flight of steps, watching a bee. Tapping a pupil changes their facial expression.
/// </summary>
sealed class ClassPicture : SubScene
{
    static readonly Appearance[] frontRow = [Characters.Mei, Characters.Leo, Characters.Zuri, Characters.Ravi, Characters.Otto];
    static readonly Appearance[] backRow = [Characters.Amara, Characters.Layla, Characters.Singh, Characters.Noor];

    Bee bee = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Day;
        LookFrom(new(0, 6.4f, -17.4f), new(0, 4.1f, 2.8f));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        Add(Toy.School(), new(0, 0, 11.4f), yaw: 0, scale: 1.25f);
        Scatter(Toy.AppleTree(), sound: "sfx_leaves_rustle", scale: 1.2f, (-12.4f, 8.4f), (12.4f, 8.4f));
        bee = Add(Toy.Animal("bee"), new(4.4f, 5.6f, -1), FacingCamera, scale: .7f, name: "Bee").Add<Bee>();
        AddRow(backRow, height: 2.3f, z: 5.4f);
        AddRow(frontRow, height: .8f, z: 3.4f);
        AddPet("rabbit", voice: "rabbit_squeak", new(-7.4f, 0, 1.6f), yaw: 150);
        AddPet("dog", voice: "dog_bark", new(7.4f, 0, 1.6f), yaw: 215);
    }

    void AddRow(Appearance[] pupils, float height, float z)
    {
        var step = Model.Create(mesh => mesh.AddStandingBox(new(12.6f, height, 2), edgeRadius: .12f));
        Add(new Toy { Name = "Step", Model = step, Colour = Palette.Ocean.Mix(Palette.Sky, .35f), CollisionShapes = [] },
            new(0, 0, z + .2f));
        const float PupilSpacing = 2.4f;
        foreach (var (i, appearance) in pupils.Index())
        {
            float x = (i - (pupils.Length - 1) / 2f) * PupilSpacing;
            var pupil = Add(Toy.Person(appearance), new(x, height, z), FacingCamera);
            bee.watchers.Add(pupil.AddHeadController<TottleHead>());
            pupil.AddFaceController<TottleHumanFace>();
            pupil.Add<FaceChanger>();
        }
    }

    void AddPet(string kind, string voice, Vector3 position, float yaw)
    {
        var pet = Add(Toy.AnimalFigure(kind), position, yaw, scale: 1.3f);
        bee.watchers.Add(pet.AddHeadController<TottleHead>());
        pet.Add<TottleAnimalFace>().animator = pet.Require<Animator>();
        pet.Add<TottleAnimalEars>();
        pet.AddTapResponse(voice, movement: "Hop");
    }
}
