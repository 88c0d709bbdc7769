using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood.Tests;

/// <summary>
/// Automated playthrough of the facial expression game: changes the body parts of the figure, and finds the head with the same feeling as
/// on the signpost.
/// </summary>
sealed class FacesPlaythrough() : Playthrough("AllTheFeelings/Faces")
{
    CharacterBuilder_FG figure = null!;

    protected override void Play()
    {
        figure = Require<CharacterBuilder_FG>();
        var signpost = figure.signpost;
        var arrows = figure.bodyPartChangeMenu.buttons;
        var sparkled = Watch(() => figure.faceVfx.IsPlaying);
        WaitUntil("the figure can be changed", () => figure.BodyPartInteractionEnabled);
        TakeScreenshot("Somebody feels something");
        foreach (var part in new[] { BodyPartType.Leg, BodyPartType.Body, BodyPartType.Hair })
        {
            var before = CurrentBrick(part);
            RepeatUntil($"another {part}", () => CurrentBrick(part) != before, () => TouchWhenReady(() => Tap(arrows[(int)part])));
            TakeScreenshot($"Another {part}".ToLowerInvariant());
        }
        RepeatUntil("the heads feel the same", () => HasFace(signpost.currentIndex) || sparkled(), () =>
        {
            int count = figure.headList.Count;
            int stepsForward = (signpost.currentIndex - figure.currentPartIndex[(int)BodyPartType.Head] + count) % count;
            TouchWhenReady(() => Tap(stepsForward <= count / 2 ? arrows[(int)BodyPartType.Head] : CurrentBrick(BodyPartType.Head)));
        });
        TakeScreenshot("They look the same");
        WaitForReward("the feeling is celebrated", sparkled);
        Wait(1);
        TakeScreenshot("Hooray");
        WaitUntil("somebody feels something else", () => figure.BodyPartInteractionEnabled && !HasFace(signpost.currentIndex));
        TakeScreenshot("And now?");
    }

    BodyPartBrick_FG CurrentBrick(BodyPartType part) => figure.currentPartBrick[(int)part];

    bool HasFace(int face) => figure.currentPartIndex[(int)BodyPartType.Head] == face;

    void TouchWhenReady(Action touch)
    {
        WaitUntil("it can be changed", () => figure.BodyPartInteractionEnabled);
        touch();
    }
}
