namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the swimming pool: drags a figure into the water and back to the bank.</summary>
sealed class SwimRound() : Round("FamilyCamping/Swim")
{
    protected override void Play()
    {
        var family = Require<SwinController>().swimmingCharacters;
        Wait(1);
        Show("By the pool");
        // Free positions in the pool. Near the stump or the swim ring, a dropped figure would climb onto them.
        foreach (float x in (float[])[.7f, 1.9f])
        {
            var diver = Until("somebody can be picked up",
                () => family.OrderBy(static character => character.IsSwimming).FirstOrDefault(character => CanTouch(character)));
            Drag(diver, new Vector3(x, 3.4f, diver.boardingDraggablePlane.Z));
            WaitUntil("it swims", () => diver.IsSwimming);
            Wait(.15f);
            Show("Splash");
            Wait(1.5f);
        }
        var bather =
            Until("a swimmer can be touched", () => family.FirstOrDefault(character => character.IsSwimming && CanTouch(character)));
        var answered = Watch(() => bather.animator!.CurrentState()?.Name is "Wave" or "Laugh" or "Fart");
        Until("the swimmer answers a tap", answered, () => Tap(bather));
        Wait(.4f);
        Show("Hello");
        Drag(bather, new Vector3(-3.6f, 3.2f, bather.boardingDraggablePlane.Z));
        Reward("it stands on the bank again", () => !bather.IsInAir && !bather.IsSwimming && bather.Transform.Position.Y >= 0
            && bather.IsIdle());
    }
}
