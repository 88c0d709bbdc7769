using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>3D model of the gold coins in the cave, and textures for showing how many the player has found.</summary>
static class CoinArt
{
    static readonly AnimatorLayer movements = new("Whole",
        WhenTriggered("Glow", Clip.Once("Glow", seconds: 1, TurnOnce)),
        WhenTriggered("Collect", Clip.Loop("Collect", seconds: .4f, Spin)),
        Else(Clip.Loop("Idle", seconds: 2, Bob)));

    public static Toy Coin => field ??=
        SeaEffects.CreateJointedToy("Gold", Model.Create(DrawCoin), new AnimatorController("Coin").With(movements));

    public static Texture Icon => field ??= SeaSceneExtensions.CreateTexture(width: 192, height: 192,
        "<circle cx='96' cy='96' r='92' fill='#ec9812'/><circle cx='96' cy='96' r='76' fill='#ffd22e'/>");

    public static Texture Rays => field ??= CreateRays();

    static void TurnOnce(Pose pose, float t) => pose.Rotate(Joint.Body, y: 360 * InterpolateKeys(t, (0, 0), (1, 1)));

    static void Spin(Pose pose, float t) => pose.Rotate(Joint.Body, y: 900 * t);

    static void Bob(Pose pose, float t) => pose.Move(Joint.Body, y: .2f * SineWave(t, .5f));

    static void DrawCoin(MeshBuilder mesh)
    {
        using var upright = mesh.PushTransform(default, pitch: 90);
        mesh.SetPaint(new Colour(0xFFC414).WithGloss(.5f))
            .AddRevolved(segments: 24, edgeRadius: .05f, new(0, -.16f), new(1.1f, -.16f), new(1.1f, .16f), new(0, .16f));
        // A flower with five petals on each side of the coin.
        mesh.Paint = new Colour(0xE87810);
        for (int i = 0; i < 5; i++)
            using (mesh.PushTransform(default, yaw: i * 72)) mesh.AddSphere(new(0, 0, -.34f), new Vector3(.17f, .22f, .42f), detail: 3);
    }

    static Texture CreateRays()
    {
        var rays = Enumerable.Range(0, 12)
            .Select(static i => $"<path d='M128 128 L110 0 H146Z' fill='url(#r)' transform='rotate({30 * i} 128 128)'/>");
        return SeaSceneExtensions.CreateTexture(width: 256, height: 256, $"""
            <radialGradient id='r' gradientUnits='userSpaceOnUse' cx='128' cy='128' r='128'>
              <stop offset='.5' stop-color='#fff8c0'/>
              <stop offset='1' stop-color='#ffd22e' stop-opacity='0'/>
            </radialGradient>
            <circle cx='128' cy='128' r='110' fill='url(#r)' opacity='.3'/>
            {string.Concat(rays)}
            """);
    }
}
