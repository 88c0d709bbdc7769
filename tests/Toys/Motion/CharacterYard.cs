using Mobbi;
using Toybox.Toys.Faces;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

/// <summary>Test scene of a yard with a stump to sit on, and a character.</summary>
sealed class CharacterYard(float toyScale, CharacterKind kind) : Scene
{
    public AbstractCharacter figure = null!;
    public BaseSnapPeg seat = null!;

    public override float ToyScale => toyScale;

    protected override void Build()
    {
        Add<Camera>(new Vector3(0, 3, -24) * toyScale).IsMain = true;
        seat = Add(Toy.Stump(), position: new(2, 0, 0)).AddChild("Peg", new(0, .84f, 0))
            .Add<BaseSnapPeg>(peg => peg.IsSitPegForHuman = true);
        figure = kind switch
        {
            CharacterKind.Animal => Add(Toy.Animal("dog"), name: "Figure").AddCharacter<Animal>(),
            CharacterKind.Person => Add(Toy.RoundPerson(Characters.Mei), name: "Figure").AddCharacter<Human>(),
            _ => AddDraggedPerson(),
        };
    }

    DraggableCharacter AddDraggedPerson()
    {
        var person = Add(Toy.RoundPerson(Characters.Mei), name: "Figure");
        person.AddHeadController<MobbiCharacterHead>();
        person.Add<DraggableItem>();
        return person.Add<DraggableCharacter>();
    }
}
