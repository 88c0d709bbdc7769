using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Examples;

/// <summary>What a figure does on the playground when no child has anything in mind for it. It can be heard, too.</summary>
public sealed class Playfellow : Component
{
    static readonly Dictionary<Type, string> voices = new()
    {
        [typeof(FallingState)] = "Mobbi_Falling", [typeof(PlayingGuitarState)] = "guitar_strum",
        [typeof(Mobbi.Tottle.States.Update2024.FloatWithBalloonState)] = "character_float",
        [typeof(Mobbi.Tottle.States.Update2024.FloatSpinWithBalloonState)] = "ParasolSpin",
    };

    // How near it walks to a seat before it jumps on.
    const float JumpFrom = 2.4f;

    /// <summary>What it is heard with besides its own voice.</summary>
    public static IEnumerable<string> Sounds => voices.Values;

    public PlaygroundGame? game;

    MobbiTottle figure = null!;
    ITottleState? heard;
    float played;

    protected override void OnStarted()
    {
        figure = this.Get<MobbiTottle>()!;
        figure.OnAttached += (_, _) => Sound.Play("mobbi_item_connect", Transform);
        Run(Live());
    }

    protected override void OnUpdate()
    {
        if (figure.CurrentState is { } now && now != heard)
        {
            heard = now;
            if (voices.TryGetValue(now.GetType(), out string? voice)) Sound.Play(voice, Transform);
        }
        if (figure.CurrentState is PlayingGuitarState) Strum();
        else played = 0;
    }

    // A song has an end, and somebody claps.
    void Strum()
    {
        const float Bar = 4, Song = 16;
        float before = played;
        played += Time.Delta;
        if ((int)(played / Bar) == (int)(before / Bar)) return;
        if (played < Song) Sound.Play("guitar_strum", Transform);
        game!.Cheer(figure);
        if (played >= Song) (figure.HeldProps.FirstOrDefault() as BaseProp)?.Release();
    }

    IEnumerator<Wait> Live()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Between(2.5f, 7));
            if (!figure.IsIdle || figure.IsDragging || game!.IsExciting) continue;
            if (figure.IsAttached) GetUp();
            else if (Chance.Happens(.55f)) figure.Wander(Chance.Between(2, 5f));
            else if (Chance.Happens(.5f)) TakeASeat();
            else if (Chance.Happens(.5f)) figure.TurnTo(Camera.Main!.Transform, () => figure.WhenIdle(() => figure.WaveAt(null)));
            else figure.Celebrate();
        }
    }

    void TakeASeat()
    {
        if (game!.FindSeat() is not { } seat) return;
        figure.Seek(seat.Transform, JumpFrom, doOnComplete: () => figure.WhenIdle(() => JumpOnto(seat)),
            cancelCondition: () => !seat.IsAvailable);
    }

    void JumpOnto(AttachPoint seat) => figure.JumpToAttachPoint(seat, .45f, Utils.JumpCurve, 1.2f);

    // Not at once: children have put it there.
    void GetUp()
    {
        if (Chance.Happens(.8f)) return;
        var ground = WalkArea.Of(Object.Scene)!.Nearest(Transform.Position with { Y = 0 } + Transform.Forward * 1.8f) ?? Vector3.Zero;
        var spot = new SceneObject("Spot").Transform;
        spot.Position = ground;
        if (figure.JumpTo(spot, .4f, Utils.JumpCurve, .8f)) figure.Detach();
        spot.Object.Destroy();
    }
}
