namespace Mobbi.HomeSweetHome;

/// <summary>Builds the family members, who start out inside the house.</summary>
sealed class FamilyParts(SubScene scene, SceneController_ADAY home)
{
    /// <summary>Positions inside the house, behind the windows: the three kids, then the parents.</summary>
    static readonly Vector3[] indoorPositions =
    [
        .. new Vector3[] { new(-2.6f, 0, 1.6f), new(-2.1f, 0, 2.15f), new(-1.65f, 0, 1.6f), new(-.95f, 0, 1.6f), new(-.72f, 0, 2.4f) }
            .Select(static position => position.Add(x: DayLayout.HouseX, z: DayLayout.FrontZ)),
    ];

    /// <summary>Positions of the car's passengers, indexed by seat: the three kids, then the driver.</summary>
    static readonly Place[] places =
    [
        new(SeatOffset: -1.62f, WaitingX: -.15f, GetOffX: .45f, RestPosition: new(-2.6f, 0, 0)),
        new(SeatOffset: -.72f, WaitingX: 0, GetOffX: .1f, RestPosition: new(-1.7f, 0, 0)),
        new(SeatOffset: .18f, WaitingX: .15f, GetOffX: -.25f, RestPosition: new(-1.05f, 0, -1.45f)),
        new(SeatOffset: 1.08f, WaitingX: -.4f, GetOffX: .6f, RestPosition: new(-3.2f, 0, 1.15f)),
    ];

    public void Build()
    {
        const int DriverSeat = 3;
        home.kids =
        [
            AddMember(Family.Daughter, index: 0, seat: 0),
            AddMember(Family.Son, index: 1, seat: 1),
            AddMember(Family.Toddler, index: 2, seat: 2),
        ];
        home.parents = [AddMember(Family.Mom, index: 3, DriverSeat), AddMember(Family.Dad, index: 4, DriverSeat)];
    }

    /// <summary>Adds a family member inside the house.</summary>
    /// <param name="index">Index in the row of family members inside the house.</param>
    /// <param name="seat">Index of the car seat. Both parents use the driver's seat.</param>
    Tottle_ADAY AddMember(Appearance appearance, int index, int seat)
    {
        var place = places[seat];
        var member = scene.AddFigure<Tottle_ADAY>(appearance, indoorPositions[index], configure: tottle =>
        {
            tottle.zDraggingPlane = DayLayout.DragZ;
            tottle.xBoundry = DayLayout.DragRangeX;
            SetUpHome(tottle, appearance, index, place);
            SetUpCar(tottle, seat, place);
            tottle.playPath = scene.AddPlayPath(isPet: false);
            tottle.restingPoint = scene.AddMarker("Resting position", place.RestPosition);
        });
        member.Object.MakeCollidersTriggers();
        member.AddAttachPoint(member.carSittingPosition);
        return member;
    }

    void SetUpHome(Tottle_ADAY tottle, Appearance appearance, int index, Place place)
    {
        tottle.door = home.door;
        tottle.hidingPoint = scene.AddAttachPoint<AttachPoint>($"{appearance.Name} indoor position", indoorPositions[index], isSeat: false);
        tottle.houseEntrance = scene.AddMarker("House entrance", DayLayout.Door + new Vector3(0, 0, .7f));
        tottle.figHouseStartPosition = scene.AddMarker("House exit position", DayLayout.Door + new Vector3(place.WaitingX, 0, -.95f));
    }

    void SetUpCar(Tottle_ADAY tottle, int seat, Place place)
    {
        float besideSeatX = home.car.carInitialPosition.Position.X + place.SeatOffset - .2f;
        tottle.carSittingPosition = home.car.seats[seat];
        tottle.reachPoint = scene.AddMarker("Car-side position", new(besideSeatX, 0, DayLayout.RoadZ - 1));
        tottle.reachPointBehind = scene.AddMarker("Car rear position", new(besideSeatX, 0, DayLayout.DragZ));
        tottle.callingPoint = scene.AddMarker("Calling position", DayLayout.Door + new Vector3(.75f, 0, -.8f));
        tottle.carGetOffPoint = scene.AddMarker("Car get-off point", new(place.GetOffX, 0, DayLayout.DragZ));
    }

    /// <summary>Positions of a family member in the garden and the car, in units.</summary>
    /// <param name="SeatOffset">X offset of the seat from the car's centre.</param>
    /// <param name="WaitingX">X offset of the waiting position outside the house from the front door.</param>
    /// <param name="GetOffX">X coordinate where the family member gets out of the car.</param>
    /// <param name="RestPosition">Resting position in the garden.</param>
    readonly record struct Place(float SeatOffset, float WaitingX, float GetOffX, Vector3 RestPosition);
}
