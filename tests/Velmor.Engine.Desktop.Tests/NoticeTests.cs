/*
 * Checks that Notice.TellTerminal lets no IOException out when Console.Error can no longer be
 * written.
 */
namespace Velmor.Engine.Desktop.Tests;

[Collection("Window")]
public sealed class NoticeTests
{
    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }

    [Fact]
    public void A_terminal_that_was_closed_does_not_end_the_game()
    {
        TextWriter before = Console.Error;
        Console.SetError(new ClosedTerminal());
        try
        {
            Notice.TellTerminal("The preferences cannot be written");
        }
        finally
        {
            // The error stream belongs to the whole process, so it is put back even after a
            // failure.
            Console.SetError(before);
        }
    }
}
