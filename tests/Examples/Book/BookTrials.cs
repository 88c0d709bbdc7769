/*
 * Runs the inherited trials with the book's registration passed to them.
 */
namespace Toybox.Examples.Tests;

public sealed class BookTrials() : Trials(Book.Register);
