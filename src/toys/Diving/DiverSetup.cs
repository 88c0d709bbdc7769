using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>Extension method that turns characters into divers.</summary>
public static class DiverSetup
{
    /// <summary>
    /// Turns a round character into a diver. Moves its origin to the centre of the body and adds air bubbles at the mask.
    /// </summary>
    /// <param name="swimPositions">Positions that the diver can swim back to from off-screen.</param>
    /// <example section="Characters" seen="UnderTheSea">`Add(Toy.RoundPerson(…)).AddDiver&lt;Diver&gt;(floor, spots)`</example>
    public static T AddDiver<T>(this SceneObject person, float floorLevel, Transform[] swimPositions) where T : Human, new()
    {
        person.Require<Animator>().Controller = DiverAnimations.Controller;
        person.Require<Collider>().Remove();
        person.AddTouchArea(new(1.7f, 3.6f, 1.2f), new(0, .2f, 0));
        AirBubbles.Stream.Instantiate(person.Transform, new(.5f, 1.6f, .3f)).Require<ParticleSystem>().Rate = 1.6f;
        var diver = person.AddCharacter<T>();
        diver.floorLevel = floorLevel;
        diver.lookRangeMaxAngle = 30;
        diver.autoTurnToCamera = false;
        person.Add<DiverSwimming>().swimPositions = swimPositions;
        return diver;
    }
}
