using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Automated playthrough of the conga line: calls the dancers onto the vine in the order of the panel by taps and drags, and removes wrong
/// ones.
/// </summary>
sealed class CongaPlaythrough() : Playthrough("SummerAdventure/Conga")
{
    CongaVineSceneController game = null!;

    protected override void Play()
    {
        game = Require<CongaVineSceneController>();
        Wait(4);
        TakeScreenshot("A line of dancers");
        WaitUntil("the vine is open", () => !game.IsCelebrating);
        // When a wrong dancer jumps off, the remaining dancers may already be correct and are celebrated immediately. Therefore, the sound
        // of the celebration is observed from here on.
        var cheers = ListenFor("fireworks");
        // After a celebration, the next pattern appears with a short delay.
        Wait(.5f);
        var firstPattern = Pattern;
        RepeatUntil("all hang in the order on the panel", () => game.IsCelebrating || Pattern != firstPattern, PlayStep);
        Wait(1);
        TakeScreenshot("Just like the picture!");
        WaitForReward("everybody cheers", cheers);
        Wait(3.2f);
        TakeScreenshot("Down they jump");
        RepeatUntil("there is another pattern", () => Pattern != firstPattern, () => Wait(.5f));
        Wait(4);
        TakeScreenshot("And who is next?");
        if (FindAll<CrocodileIncidental>().Find(incidental => CanTouch(incidental)) is { } crocodile)
        {
            Tap(crocodile);
            Wait(.2f);
            TakeScreenshot("Snap!");
        }
        SlideDown();
    }

    // Puts a dancer on top of the leaf, and taps the dancer to make it slide down.
    void SlideDown()
    {
        var top = FindAll<SlideAttachPoint>()[0];
        if (top.IsAvailable
            && game.congaLine.animals.Find(animal => animal.CurrentPlace == CongaPlace.Line && CanTouch(animal)) is { } dancer)
            Drag(dancer, top);
        Wait(1);
        if (top.Attached is not CongaAnimal slider || !CanTouch(slider)) return;
        Tap(slider);
        Wait(.4f);
        TakeScreenshot("Down the leaf");
        WaitUntil("the leaf is free", () => top.Attached is null);
    }

    CongaPattern Pattern => game.congaVineUIPanelController.Pattern;

    void PlayStep()
    {
        var hangingIds = game.vineController.GetAnimalIds().ToArray();
        int wrongIndex = FindFirstWrongIndex(hangingIds);
        if (wrongIndex >= 0) RemoveDancer(game.vineController.attachPoints[wrongIndex]);
        else AddNextDancer(hangingIds);
        Wait(.5f);
    }

    /// <summary>Drags a dancer from the vine to the ground.</summary>
    /// <param name="point">Place of the dancer on the vine.</param>
    void RemoveDancer(VineAttachPoint point)
    {
        if (point.Attached is CongaAnimal dancer && CanTouch(dancer)) Drag(dancer, Target.OnScreen(.5f, .12f));
    }

    /// <summary>Calls the next dancer of the pattern onto the vine, alternately with a tap and a drag.</summary>
    void AddNextDancer(CongaAnimalID[] hangingIds)
    {
        var points = game.vineController.attachPoints;
        int count = hangingIds.Count(static id => id != CongaAnimalID.None);
        int last = Array.FindLastIndex(hangingIds, static id => id != CongaAnimalID.None);
        var wanted = Pattern.AnimalIds[Math.Min(count, Pattern.AnimalIds.Count - 1)];
        var goal = points[Math.Min(last + 1, points.Count - 1)];
        var dancers = game.congaLine.animals.FindAll(animal =>
            animal.animalID == wanted && animal.CurrentPlace is not (CongaPlace.Vine or CongaPlace.Waiting) && CanTouch(animal));
        if (!goal.IsAvailable || dancers.Count == 0) return;
        if (dancers.Find(static animal => animal.CurrentPlace == CongaPlace.Line) is { } dancer)
        {
            if (count % 2 == 0) Tap(dancer);
            else Drag(dancer, goal);
            Wait(.6f);
            TakeScreenshot("Onto the vine");
        }
        else Drag(dancers[0], goal);
    }

    /// <summary>
    /// Returns the index of the first dancer on the vine that must be removed, or -1. If the pattern has five dancers, the first place must
    /// be occupied as well.
    /// </summary>
    int FindFirstWrongIndex(CongaAnimalID[] hangingIds)
    {
        int next = 0;
        for (int i = 0; i < hangingIds.Length; i++)
        {
            if (hangingIds[i] == CongaAnimalID.None) continue;
            if (next >= Pattern.AnimalIds.Count || hangingIds[i] != Pattern.AnimalIds[next]) return i;
            if (!Pattern.IsWellPlaced(hangingIds, i)) return i;
            next++;
            // There must be enough places left on the vine for the remaining dancers of the pattern.
            if (hangingIds.Length - 1 - i < Pattern.AnimalIds.Count - next) return i;
        }
        return -1;
    }
}
