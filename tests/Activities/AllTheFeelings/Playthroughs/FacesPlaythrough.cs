using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood.Tests;

/// <summary>
/// Automated playthrough of the facial expression game: swaps the figure's body parts, and finds the head that matches the feeling on the
/// signpost.
/// </summary>
sealed class FacesPlaythrough() : Playthrough("AllTheFeelings/Faces")
{
    CharacterBuilder_FG figure = null!;

    static int HeadType => (int)BodyPartType.Head;

    protected override void Play()
    {
        figure = Require<CharacterBuilder_FG>();
        var signpost = figure.signpost;
        var sparkled = Watch(() => figure.faceVfx.IsPlaying);
        WaitUntil("the figure can be changed", () => figure.BodyPartInteractionEnabled);
        TakeScreenshot("Somebody feels something");
        foreach (var part in new[] { BodyPartType.Leg, BodyPartType.Body, BodyPartType.Hair }) ChangePart(part);
        RepeatUntil("the heads feel the same", () => HasFace(signpost.currentIndex) || sparkled(), ChangeHeadTowardsSign);
        TakeScreenshot("They look the same");
        WaitForReward("the feeling is celebrated", sparkled);
        Wait(1);
        TakeScreenshot("Hooray");
        WaitUntil("somebody feels something else", () => figure.BodyPartInteractionEnabled && !HasFace(signpost.currentIndex));
        TakeScreenshot("And now?");
    }

    void ChangePart(BodyPartType part)
    {
        var arrow = figure.bodyPartChangeMenu.buttons[(int)part];
        var previousBrick = CurrentBrick(part);
        RepeatUntil($"another {part}", () => CurrentBrick(part) != previousBrick, () => TouchWhenReady(() => Tap(arrow)));
        TakeScreenshot($"Another {part}".ToLowerInvariant());
    }

    /// <summary>
    /// Switches the figure's head one step closer to the head on the sign. The arrow selects the next head, and a tap on the head itself
    /// selects the previous one.
    /// </summary>
    void ChangeHeadTowardsSign()
    {
        int count = figure.headList.Count;
        int stepsForward = (figure.signpost.currentIndex - figure.currentPartIndex[HeadType] + count) % count;
        bool isForwardShorter = stepsForward <= count / 2;
        var arrow = figure.bodyPartChangeMenu.buttons[HeadType];
        TouchWhenReady(() => Tap(isForwardShorter ? arrow : CurrentBrick(BodyPartType.Head)));
    }

    BodyPartBrick_FG CurrentBrick(BodyPartType part) => figure.currentPartBrick[(int)part];

    bool HasFace(int face) => figure.currentPartIndex[HeadType] == face;

    void TouchWhenReady(Action touch)
    {
        WaitUntil("it can be changed", () => figure.BodyPartInteractionEnabled);
        touch();
    }
}
