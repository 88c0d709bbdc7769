namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the swimming pool: drags a character into the water and back to the bank.</summary>
sealed class SwimPlaythrough() : Playthrough("FamilyCamping/Swim")
{
    protected override void Play()
    {
        var family = Require<SwinController>().swimmingCharacters;
        Wait(1);
        TakeScreenshot("By the pool");
        // X coordinates of free positions in the pool. Near the stump or the swim ring, a dropped figure would climb onto them.
        foreach (float x in (float[])[.7f, 1.9f])
        {
            var diver = RepeatUntil("somebody can be picked up",
                () => family.OrderBy(static character => character.IsSwimming).FirstOrDefault(character => CanTouch(character)));
            Drag(diver, new Vector3(x, 3.4f, diver.boardingDraggablePlane.Z));
            WaitUntil("it swims", () => diver.IsSwimming);
            Wait(.15f);
            TakeScreenshot("Splash");
            Wait(1.5f);
        }
        var bather =
            RepeatUntil("a swimmer can be touched", () => family.FirstOrDefault(character => character.IsSwimming && CanTouch(character)));
        var answered = Watch(() => bather.animator!.CurrentState()?.Name is "Wave" or "Laugh" or "Fart");
        RepeatUntil("the swimmer answers a tap", answered, () => Tap(bather));
        Wait(.4f);
        TakeScreenshot("Hello");
        Drag(bather, new Vector3(-3.6f, 3.2f, bather.boardingDraggablePlane.Z));
        WaitForReward("it stands on the bank again", () => !bather.IsInAir && !bather.IsSwimming && bather.Transform.Position.Y >= 0
            && bather.IsIdle());
    }
}
