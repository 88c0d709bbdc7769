namespace Mobbi.HomeSweetHome;

/// <summary>Builds the large alarm clock in the garden, which the player taps to change the time of day.</summary>
static class AlarmClockParts
{
    public static AlarmSystem_ADAY AddAlarmClock(this SubScene scene)
    {
        var clock = scene.Add("Alarm clock", new(-3.75f, 0, -2.35f), new(0, -10, 0));
        clock.Transform.Sizing = Sizing.Toy;
        clock.AddPart("Case", ClockModels.Clock);
        clock.WithBoxCollider(new(3.4f, 4, 1.4f), new(0, 2, 0), isTrigger: true);
        var component = clock.Add<AlarmSystem_ADAY>(alarm =>
        {
            alarm.hourHand = AddHand("Hour hand", length: .75f, thickness: .17f, Palette.Night, z: -1.12f);
            alarm.minuteHand = AddHand("Minute hand", length: 1.05f, thickness: .11f, Palette.Ocean, z: -1.18f);
        });
        clock.Add<MobbiTouchInput>().isDraggable = false;
        return component;

        Transform AddHand(string name, float length, float thickness, Colour colour, float z) =>
            clock.AddPart(name, ClockModels.CreateHand(length, thickness, colour), new(0, ClockModels.DialY, z)).Transform;
    }
}
