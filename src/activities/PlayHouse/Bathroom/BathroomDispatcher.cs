namespace Mobbi.PlayHouse;

/// <summary>Picks the character who comes when the player taps a spot in the bathroom, and sends the character there.</summary>
sealed class BathroomDispatcher(BathroomController room)
{
    BathroomSpots Spots => room.spots;

    /// <summary>Calls a nearby character to a spot in the bathroom, such as the sink. Returns false if no character is available.</summary>
    public bool BeckonCharacter(BathroomSpot spot) => spot.Type switch
    {
        BathroomSpotType.Toilet => TrySendToToilet(FindNearestCharacter(spot)),
        BathroomSpotType.Bathtub => PutNearbyCharacterInBath(FindNearestCharacter(spot)),
        BathroomSpotType.Sink => TrySendToSink(),
        _ => false,
    };

    bool TrySendToToilet(BathroomCharacter character)
    {
        if (!character.IsIdle() || character.isPerformingInteraction) return false;
        if (!Spots.Toilet.WithinProximity(character.Transform)) return false;
        if (character.needsToWash) character.WalkToSink(Spots.Sink.Signal);
        else character.HopToSpot(Spots.Toilet);
        return true;
    }

    BathroomCharacter FindNearestCharacter(Component target)
    {
        if (room.parentVisits.Parent is not { } parent) return room.kid;
        return Distance(parent) < Distance(room.kid) ? parent : room.kid;

        float Distance(BathroomCharacter character) => Vector3.Distance(character.Transform.Position, target.Transform.Position);
    }

    bool PutNearbyCharacterInBath(BathroomCharacter character)
    {
        if (Spots.Bathtub.IsOccupied || character.isPerformingInteraction) return false;
        if (!Spots.Bathtub.WithinProximity(character.Transform)) return false;
        character.HopToSpot(Spots.Bathtub);
        return true;
    }

    bool TrySendToSink()
    {
        var dirtyCharacter = FindDirtyCharacter();
        if (dirtyCharacter is null || dirtyCharacter.isPerformingInteraction || !dirtyCharacter.IsIdle())
            return SendNearbyCharacterToSink(FindNearestCharacter(Spots.Bathtub));
        dirtyCharacter.WalkToSink(dirtyCharacter.WashHands);
        return true;
    }

    BathroomCharacter? FindDirtyCharacter()
    {
        BathroomCharacter?[] characters = [room.kid, room.parentVisits.Parent];
        return Array.Find(characters, static character => character is { needsToWash: true, State: BathroomCharacterState.Idle });
    }

    bool SendNearbyCharacterToSink(BathroomCharacter character)
    {
        if (character.State != BathroomCharacterState.Idle || !Spots.Sink.WithinProximity(character.Transform)) return false;
        character.WalkToSink();
        return true;
    }

    /// <summary>Sends a character to the toilet or the bathtub. Returns false if neither is free and nearby.</summary>
    public bool FindASpotToGoTo(BathroomCharacter character) =>
        PutNearbyCharacterOnToilet(character) || PutNearbyCharacterInBath(character);

    bool PutNearbyCharacterOnToilet(BathroomCharacter character)
    {
        bool isTaken = Spots.Toilet.OccupyPeg.AttachedItem is not null;
        if (isTaken || !Spots.Toilet.WithinProximity(character.Transform)) return false;
        character.HopToSpot(Spots.Toilet);
        return true;
    }
}
