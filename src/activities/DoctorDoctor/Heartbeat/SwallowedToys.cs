using Swallowed = Mobbi.DoctorDoctor.HeartbeatSceneController.Ailment;

namespace Mobbi.DoctorDoctor;

/// <summary>3D models of the toys that patients can swallow.</summary>
static class SwallowedToys
{
    /// <summary>Returns the 3D model of a swallowed toy.</summary>
    public static IPrefab GetToy(Swallowed swallowed) => swallowed switch
    {
        Swallowed.Bell => Toy.Bell(),
        Swallowed.SqueakyBall => Toy.BeachBall(),
        Swallowed.AlarmClock => Toy.AlarmClock(),
        Swallowed.Trumpet => Toy.Trumpet(),
        Swallowed.Frog => Toy.Animal("frog"),
        Swallowed.Phone => Toy.Telephone(),
        Swallowed.Whistle => SvgPictures.CreateToy("Whistle", DrawWhistle),
        Swallowed.Radio => Toy.Radio(),
        Swallowed.Mouse => Toy.Animal("mouse"),
        Swallowed.Keys => Toy.Key(),
        _ => Toy.Lollipop(),
    };

    static void DrawWhistle(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot);
        mesh.AddSphere(new(.2f, .4f, 0), new Vector3(.4f, .4f, .28f));
        mesh.AddBox(-.3f, .66f, 0, new(1, .26f, .4f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.2f, .4f, -.24f), new Vector3(.12f, .12f, .06f), detail: 4);
    }
}
