namespace Mobbi.Farm.Tests;

public sealed class BarnDoorTests : BarnyardFixture
{
    [Fact]
    public void The_door_can_be_closed_while_another_finger_drags_an_animal_out()
    {
        var calf = yard.calf;
        var door = yard.barn.doorMain;
        play.Tap(door).Wait(3);
        var position = play.TouchPointOf(calf);
        var finger = play.Touch(position).MoveTo(position + new Vector2(80, 0), seconds: .1f);
        play.Tap(door);

        finger.MoveTo(rightInYard).Lift().Wait(1);

        Assert.False(door.IsOpen);
        play.Tap(calf);
    }

    [Fact]
    public void A_closed_door_only_holds_the_animal_behind_it()
    {
        play.Tap(yard.barn.doorMain).Wait(3).Drag("cow", leftInYard).Wait(2);
        Assert.Null(yard.cow.Seat);

        play.Tap(yard.barn.doorMain).Wait(1);
        Assert.False(yard.barn.doorMain.IsOpen);
        Assert.Equal((true, false), (yard.cow.Draggable.IsEnabled, yard.calf.Draggable.IsEnabled));
    }

    [Fact]
    public void The_cow_does_not_stick_out_through_a_closed_door()
    {
        var cow = yard.cow;
        float noseLength = cow.Object.GetRestBounds().Max.Z * cow.Transform.Scale.Z;
        float doorZ = yard.barn.doorMain.Transform.Position.Z;

        var pegsInStalls = cow.Draggable.snapPegs
            .Where(peg => peg.Transform.Parent == yard.barn.Transform && peg.Transform.Position.Z > doorZ + 1);
        Assert.All(pegsInStalls, peg => Assert.True(peg.Transform.Position.Z - noseLength > doorZ));
    }

    [Fact]
    public void Animals_behind_a_closed_door_do_not_invite_the_player()
    {
        // The first taps open the doors and wake the animals, and the second taps close the doors.
        for (int taps = 0; taps < 2; taps++) TapAllDoors(secondsBetween: 1);
        FarmCharacter[] indoors = [yard.cow, yard.calf, yard.piglet, yard.lamb, .. yard.hens];
        Assert.DoesNotContain(indoors, animal => animal.IsAsleep);

        for (int i = 0; i < 30; i++)
        {
            yard.HandleTimeOut();
            play.Wait(.2f);
            Assert.DoesNotContain(indoors, animal => animal.animator.IsInState("Dancing"));
        }
    }
}
