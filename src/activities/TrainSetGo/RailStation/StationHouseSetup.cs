namespace Mobbi.TrainSetGo;

/// <summary>Adds the station building, with a clock, a timetable and animals on the roof.</summary>
static class StationHouseSetup
{
    /// <summary>Adds the station building and returns its clock.</summary>
    public static TrainStationClock_RAIL AddStationHouse(this StationGround ground, Vector3 position)
    {
        const float Size = 1.6f;
        const float WallZ = -4.2f;
        ground.Add(Toy.StationHouse(), position, scale: Size).AddTapResponse(sound: "sfx_tsg_door_knock");
        ground.Add(Toy.Animal("cat"), position + new Vector3(-7.1f, 6.6f, -.8f), yaw: 215, scale: .9f).AddTapResponse(sound: "vo_cat_meow");
        ground.Add(Toy.Animal("robin"), position + new Vector3(-5.6f, 6.6f, -.8f), yaw: 140, scale: .8f)
            .AddTapResponse(sound: "vo_bird_tweet");
        var board = ground.Add(RailStationShapes.Timetable, position + new Vector3(-3.9f, 4.7f, WallZ));
        board.AddTapResponse(sound: "").Tapped += board.Add<Timetable>().PlaySound;
        var face = ground.Add(RailStationShapes.Clock, position + new Vector3(0, 6.5f, WallZ - .7f), yaw: 180);
        var hands = face.AddChild("Hands");
        return face.Add<TrainStationClock_RAIL>(clock =>
        {
            clock.handsParent = hands.Transform;
            clock.hourHand = hands.AddPart("Hour hand", RailStationShapes.HourHand, new(0, 0, .15f)).Transform;
            clock.minuteHand = hands.AddPart("Minute hand", RailStationShapes.MinuteHand, new(0, 0, .25f)).Transform;
        });
    }
}
