using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the bench of the railway station, where a tired figure can take a nap.</summary>
static class StationBenchSetup
{
    /// <summary>Adds the bench, with a seat for a sleeping figure and a newspaper.</summary>
    public static void AddBench(this StationGround ground, SceneController_RAIL station, Vector3 position)
    {
        const float SeatHeight = .8f;
        var bench = ground.Add(Toy.Bench(), position).AddTapResponse(sound: "sfx_wood_knock", movement: "Pulse");
        // The seat is not a child of the bench, so that tapping the bench does not shake the figure.
        station.benchSitPoint = ground.AddSeat("Bench seat", position + new Vector3(.8f, SeatHeight, -.06f));
        station.snores = ground.Add(Snoring.SleepLetters, position + new Vector3(.6f, 2.9f, -.7f)).Require<ParticleSystem>();
        station.newspaper = AddNewspaper(ground, position + new Vector3(-.75f, SeatHeight + .05f, -.2f));
        bench.Tapped += station.newspaper.Reset;
    }

    static Newspaper_RAIL AddNewspaper(StationGround ground, Vector3 position)
    {
        var paper = ground.AddPoint("Newspaper", position, yaw: 180).Object;
        paper.WithBoxCollider(new(2, 1.4f, .6f), new(0, .65f, 0));
        return paper.Add<Newspaper_RAIL>(prop =>
        {
            prop.visual = RailStationShapes.Newspaper.Instantiate(paper.Transform);
            prop.armOffset = new(0, -.6f, .15f);
            prop.draggingPlane = new(0, 0, RailStationSetup.FrontZ - .7f);
            prop.dragRotation = new(0, 180, 0);
        });
    }
}
