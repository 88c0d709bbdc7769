using Toybox.Toys;

namespace Toybox.Playthroughs.Tests;

/// <summary>Test sub-scene with the <see cref="DrumGame"/>, in which a <see cref="Flaw"/> can be enabled.</summary>
sealed class DrumScene(Flaw flaw) : FlawedScene(flaw)
{
    protected override void Build()
    {
        var game = AddController<DrumGame>();
        game.flaw = Flaw;
        Vector3 position = Flaw switch
        {
            Flaw.DrumUnderButton => new(11.3f, 5, 0),
            Flaw.DrumUnderButtonOnNarrowScreen => new(8.4f, 5, 0),
            _ => default,
        };
        var drum = Add(Toy.Drum(), position, scale: Flaw == Flaw.DrumTooSmall ? .3f : 1);
        drum.Add<SphereCollider>(static sphere => sphere.Radius = 1);
        game.drum = drum.Add<Drum>();
        AddFlaw(drum);
        if (Flaw != Flaw.ReportsNoPlayTime) ReportPlayTime(game);
    }

    void ReportPlayTime(DrumGame game)
    {
        var timer = game.Add<ReportingDataCollector>(static timer => timer.activitySectionId = "Drum");
        Arrived += timer.StartTiming;
        Leaving += timer.StopTiming;
    }
}
