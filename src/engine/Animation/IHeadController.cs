namespace Toybox;

/// <summary>Turns the head of its toy and blinks by its own rules: the toy then leaves both to it.</summary>
public interface IHeadController;
