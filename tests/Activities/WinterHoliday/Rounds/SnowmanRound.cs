namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Automated playthrough of the snowman building: builds a snowman on the first ball, has snowballs thrown until a child runs away, and
/// clears the base plate.
/// </summary>
sealed class SnowmanRound() : Round("WinterHoliday/Snowman")
{
    protected override void Play()
    {
        var building = Require<BrickBuilding>();
        var kid = Require<SnowmanBuildingSceneController>().snowbuildingKid;
        WaitUntil("the child has shown how it is done", () => building.InvitationToPlayComplete, atMost: 40);
        Until("there is room on the base", () => building.AnchoredHumanBricks.Count == 0
            && building.AnchoredKiroBricks.Count + building.LooseBricks.Count <= 2
            && (building.AnchoredKiroBricks.Count < 2 || building.AnchoredKiroBricks[1].Name.StartsWith("Large")), () =>
        {
            if (CanTouch("Vacuum")) Tap("Vacuum");
            Wait(3);
        });
        if (building.AnchoredKiroBricks.Count < 2) Build("Large ball in the menu");
        Build("Ball with buttons in the menu");
        Build("Scarf in the menu");
        Build("Face in the menu");
        Build("Top hat in the menu");
        Reward("a snowman has grown", () => building.AnchoredKiroBricks.Count >= 6);
        Wait(1.5f);
        Show("The snowman");
        var isHit =
            Watch(() => All<SnowbuildingKid>().Exists(static kid => kid.animator.IsInState("Freak") || kid.animator.IsInState("Land")));
        Until("a snowball hits", isHit, ThrowSnowball);
        Show("Hit");
        // The child runs away after four hits in quick succession, which can take many attempts.
        Until("the other has had enough, and runs away", () => !kid.secondaryKid.IsVisible, ThrowSnowball, atMost: 600);
        WaitUntil("it is back", () => kid.secondaryKid is { IsVisible: true, IsBusy: false });
        Until("all is cleared", () => building.AnchoredKiroBricks.Count == 1, () =>
        {
            if (CanTouch("Vacuum")) Tap("Vacuum");
            Wait(2);
        });
        Reward("the snow is fresh again", () => building.LooseBricks.Count == 0);

        void ThrowSnowball()
        {
            // The children may be too far from each other for a throw.
            foreach (var (thrower, side) in new[] { (kid, -1), (kid.secondaryKid, 1) })
            {
                float x = 2.7f * side;
                if (!thrower.IsBusy && MathF.Abs(thrower.Transform.Position.X - x) > .5f && CanTouch(thrower))
                    Drag(thrower, onto: Target.Point(() => new(x, .9f, thrower.Transform.Position.Z), "the other's reach"));
            }
            if (!kid.secondaryKid.IsBusy && CanTouch(kid)) Tap(kid);
            Wait(.4f);
        }

        void Build(string source)
        {
            int countBefore = building.AnchoredKiroBricks.Count;
            Until($"one more is built from the {source}", () => building.AnchoredKiroBricks.Count > countBefore, () =>
            {
                // The menu may have been scrolled.
                if (!CanTouch(source)) Flick("Scarf in the menu", .5f);
                float top = building.AnchoredKiroBricks.SelectMany(static brick => brick.pegs)
                    .Where(static peg => MathF.Abs(peg.Position.X) < .5f)
                    .Max(static peg => peg.Position.Y);
                Drag(source, onto: Target.Point(() => new(0, top + .15f, 0), "the snowman"), holdFor: .5f);
            }, atMost: 40);
        }
    }
}
