namespace Toybox.Examples.Tests;

/// <summary>A player of one page of the book, which parents are told nothing about.</summary>
abstract class BookRound(string page) : Round($"{Book.Name}/{page}")
{
    protected override Tour NewTour() => new Unreported(Place);

    sealed class Unreported(string place) : RowTour(place)
    {
        public override bool IsReported => false;
    }
}
