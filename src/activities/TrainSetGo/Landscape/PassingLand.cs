namespace Mobbi.TrainSetGo;

/// <summary>
/// Puts up the land just beyond the edges of the picture, and lets it sleep again behind. Each stretch lies on whichever round of the
/// line is nearest to the eye, so beyond either end stand the very things of the other.
/// </summary>
public sealed class PassingLand : Component
{
    // So many stretches to each side are worked out ahead: four seconds of the fastest drive.
    const int Ahead = 3;

    readonly Standing?[] stretches = new Standing?[Railway.Stretches];
    int? here;

    // After the camera.
    protected override int Order => 200;

    protected override void OnStarted() => Look();

    protected override void OnLateUpdate() => Look();

    // First what the train can drive to, then what it can jump to. A fault in a plot comes to light when the frame asks for that plot.
    static void WorkOut(int around) => Task.Run(() =>
    {
        for (int away = 0; away <= Ahead; away++) Mould(around, away);
        foreach (int station in Railway.Stations)
            for (int away = 0; away <= 1; away++) Mould(station, away);

        static void Mould(int middle, int away)
        {
            Plot.Of(middle + away).Mould();
            Plot.Of(middle - away).Mould();
        }
    });

    void Look()
    {
        if (Camera.Main is not { } camera) return;
        var eye = camera.Transform.Position;
        int now = (int)MathF.Floor(eye.X / Railway.Stretch);
        if (now != here) Enter(now);
        float spread = MathF.Tan(float.DegreesToRadians(camera.Field / 2)) * camera.Aspect;
        for (int stretch = now - 1; stretch <= now + 1; stretch++) stretches[Railway.Round(stretch)]!.Show(eye, spread);
    }

    void Enter(int now)
    {
        here = now;
        WorkOut(now);
        for (int stretch = now - 1; stretch < now - 1 + Railway.Stretches; stretch++)
        {
            ref var standing = ref stretches[Railway.Round(stretch)];
            if (stretch <= now + 1)
            {
                standing ??= new(Plot.Of(stretch), Object.Child($"Stretch {Railway.Round(stretch)}").Transform);
                standing.Middle.Position = new(Railway.MiddleOf(stretch), 0, 0);
            }
            standing?.Middle.Object.IsActive = stretch <= now + 1;
        }
    }

    /// <summary>The things of a stretch that have been seen so far.</summary>
    sealed record Standing(Plot Plot, Transform Middle)
    {
        readonly SceneObject?[] made = new SceneObject?[Plot.Things.Count];

        public void Show(Vector3 eye, float spread)
        {
            float x = eye.X - Middle.Position.X;
            for (int i = 0; i < made.Length; i++)
            {
                var thing = Plot.Things[i];
                bool isNear = MathF.Abs(thing.At.X - x) < thing.SeenWithin(eye, spread);
                if (isNear) made[i] ??= thing.Make(Middle);
                made[i]?.IsActive = isNear;
            }
        }
    }
}
