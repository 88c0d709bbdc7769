namespace Mobbi.HomeSweetHome;

/// <summary>Builds the members of the family, who are inside the house at first.</summary>
sealed class FamilyParts(SubScene scene, SceneController_ADAY home)
{
    /// <summary>X coordinate at which the first family member stands inside the house.</summary>
    const float IndoorX = DayLayout.HouseX - 2.6f;

    const float IndoorZ = DayLayout.FrontZ + 1.6f;

    // Places of the three children and the driver: the offset of the seat from the centre of the car, and the position in the garden at
    // which the figure rests. All figures are visible there.
    static readonly (float SeatOffset, Vector3 RestPosition)[] places =
    [
        (-1.62f, new(-2.9f, 0, .1f)),
        (-.72f, new(-1.45f, 0, .1f)),
        (.18f, new(1, 0, -1.75f)),
        (1.08f, new(-2.25f, 0, .9f)),
    ];

    public void Build()
    {
        home.kids =
        [
            AddMember(Family.Daughter, index: 0, seat: 0, waitingX: -1.6f, getOffX: .45f),
            AddMember(Family.Son, index: 1, seat: 1, waitingX: -1.2f, getOffX: .1f),
            AddMember(Family.Toddler, index: 2, seat: 2, waitingX: -.8f, getOffX: -.25f),
        ];
        home.parents =
        [
            AddMember(Family.Mom, index: 3, seat: 3, waitingX: -.4f, getOffX: .6f),
            AddMember(Family.Dad, index: 4, seat: 3, waitingX: -.4f, getOffX: .6f),
        ];
    }

    /// <summary>Adds a family member, who is initially inside the house.</summary>
    /// <param name="index">Index of the place in the row of family members in the house.</param>
    /// <param name="seat">Index of the seat in the car. Both parents use the driver's seat.</param>
    /// <param name="waitingX">X position in front of the house, relative to the door.</param>
    /// <param name="getOffX">X position at which the family member arrives when getting out of the car.</param>
    Tottle_ADAY AddMember(Appearance appearance, int index, int seat, float waitingX, float getOffX)
    {
        var member = scene.AddFigure<Tottle_ADAY>(appearance, new(IndoorX + .5f * index, 0, IndoorZ), configure: tottle =>
        {
            tottle.zDraggingPlane = DayLayout.LawnZ;
            tottle.xBoundry = DayLayout.WalkRange;
            SetUpHome(tottle, appearance, index, waitingX);
            SetUpCar(tottle, seat, getOffX);
            tottle.playPath = [.. Enumerable.Range(index, 5).Select(i => scene.AddPlaySpot(i % 5))];
            tottle.restingPoint = scene.AddMarker("Where one gets one's breath back", places[seat].RestPosition);
        });
        member.Object.MakeCollidersTriggers();
        member.AddAttachPoint(member.carSittingPosition);
        return member;
    }

    void SetUpHome(Tottle_ADAY tottle, Appearance appearance, int index, float waitingX)
    {
        Vector3 hidingPosition = new(IndoorX + .45f * index, 0, IndoorZ);
        tottle.door = home.door;
        tottle.hidingPoint = scene.AddAttachPoint<AttachPoint>($"Place of {appearance.Name} in the house", hidingPosition, isSeat: false);
        tottle.houseEntrance = scene.AddMarker("Inside the door", DayLayout.Door + new Vector3(0, 0, .7f));
        tottle.figHouseStartPosition = scene.AddMarker("Before the door", DayLayout.Door + new Vector3(waitingX, 0, -.95f));
    }

    void SetUpCar(Tottle_ADAY tottle, int seat, float getOffX)
    {
        float besideSeatX = home.car.carInitialPosition.Position.X + places[seat].SeatOffset - .2f;
        tottle.carSittingPosition = home.car.seats[seat];
        tottle.reachPoint = scene.AddMarker("Beside the car", new(besideSeatX, 0, DayLayout.RoadZ - 1));
        tottle.reachPointBehind = scene.AddMarker("Behind the car", new(besideSeatX, 0, DayLayout.LawnZ));
        tottle.carGetOffPoint = scene.AddMarker("Where one gets down", new(getOffX, 0, DayLayout.LawnZ));
    }
}
