using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Automated playthrough of the conga line: calls dancers onto the vine with taps and drags, in the order shown on the panel, and removes
/// wrong ones.
/// </summary>
sealed class CongaPlaythrough() : Playthrough("SummerAdventure/Conga")
{
    CongaVineSceneController game = null!;

    CongaPattern Pattern => game.congaVineUIPanelController.Pattern;

    List<VineAttachPoint> VinePoints => game.vineController.attachPoints;

    protected override void Play()
    {
        game = Require<CongaVineSceneController>();
        Wait(4);
        TakeScreenshot("A line of dancers");
        CompletePattern();
        Wait(4);
        TakeScreenshot("And who is next?");
        TapCrocodile();
        SlideDown();
    }

    /// <summary>Puts the dancers of the pattern onto the vine, and waits until the next pattern appears.</summary>
    void CompletePattern()
    {
        WaitUntil("the vine is open", () => !game.IsCelebrating);
        // Listens for the celebration from the start, because the removal of a wrong dancer can complete the pattern.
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
    }

    void TapCrocodile()
    {
        if (FindAll<CrocodileIncidental>().Find(incidental => CanTouch(incidental)) is not { } crocodile) return;
        Tap(crocodile);
        Wait(.2f);
        TakeScreenshot("Snap!");
    }

    // Puts a dancer on top of the leaf, and taps the dancer to make it slide down.
    void SlideDown()
    {
        var top = FindAll<SlideAttachPoint>()[0];
        var nextDancer = top.IsAvailable
            ? game.congaLine.animals.Find(animal => animal.CurrentPlace == CongaPlace.Line && CanTouch(animal))
            : null;
        if (nextDancer is not null) Drag(nextDancer, top);
        Wait(1);
        if (top.Attached is not CongaAnimal slider || !CanTouch(slider)) return;
        Tap(slider);
        Wait(.4f);
        TakeScreenshot("Down the leaf");
        WaitUntil("the leaf is free", () => top.Attached is null);
    }

    void PlayStep()
    {
        var hangingIds = game.vineController.GetAnimalIds().ToArray();
        int wrongIndex = FindFirstWrongIndex(hangingIds);
        if (wrongIndex >= 0) RemoveDancer(VinePoints[wrongIndex]);
        else AddNextDancer(hangingIds);
        Wait(.5f);
    }

    /// <summary>Drags a dancer from the vine to the ground.</summary>
    /// <param name="point">Place of the dancer on the vine.</param>
    void RemoveDancer(VineAttachPoint point)
    {
        if (point.Attached is CongaAnimal dancer && CanTouch(dancer)) Drag(dancer, Target.OnScreen(.5f, .12f));
    }

    /// <summary>Calls the next dancer of the pattern onto the vine, alternating between taps and drags.</summary>
    void AddNextDancer(CongaAnimalID[] hangingIds)
    {
        int count = hangingIds.Count(static id => id != CongaAnimalID.None);
        int lastIndex = Array.FindLastIndex(hangingIds, static id => id != CongaAnimalID.None);
        var nextId = Pattern.AnimalIds[Math.Min(count, Pattern.AnimalIds.Count - 1)];
        var nextPoint = VinePoints[Math.Min(lastIndex + 1, VinePoints.Count - 1)];
        var dancers = FindDancersOffVine(nextId);
        if (!nextPoint.IsAvailable || dancers.Count == 0) return;
        var dancerInLine = dancers.Find(static animal => animal.CurrentPlace == CongaPlace.Line);
        if (dancerInLine is null)
        {
            Drag(dancers[0], nextPoint);
            return;
        }
        if (count % 2 == 0) Tap(dancerInLine);
        else Drag(dancerInLine, nextPoint);
        Wait(.6f);
        TakeScreenshot("Onto the vine");
    }

    List<CongaAnimal> FindDancersOffVine(CongaAnimalID id) => game.congaLine.animals.FindAll(animal =>
        animal.animalID == id && animal.CurrentPlace is not (CongaPlace.Vine or CongaPlace.Waiting) && CanTouch(animal));

    /// <summary>
    /// Returns the index of the first dancer on the vine that does not match the pattern, or -1 if all match. In a pattern of five dancers,
    /// an empty first place also counts as wrong.
    /// </summary>
    int FindFirstWrongIndex(CongaAnimalID[] hangingIds)
    {
        int count = 0;
        for (int i = 0; i < hangingIds.Length; i++)
        {
            if (hangingIds[i] == CongaAnimalID.None) continue;
            bool isNextInPattern = count < Pattern.AnimalIds.Count && hangingIds[i] == Pattern.AnimalIds[count];
            if (!isNextInPattern || !Pattern.IsWellPlaced(hangingIds, i)) return i;
            count++;
            int placesLeft = hangingIds.Length - 1 - i;
            int dancersLeft = Pattern.AnimalIds.Count - count;
            if (placesLeft < dancersLeft) return i;
        }
        return -1;
    }
}
