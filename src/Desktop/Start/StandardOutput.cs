using System.Runtime.InteropServices;
using System.Text;

namespace Karvex.Desktop.Start;

/// <summary>
/// Ignores errors of standard output and standard error. A closed terminal, a full disk or a missing output must neither end the program
/// nor interrupt the code that is writing something.
/// </summary>
internal static partial class StandardOutput
{
    private const int ReadFlags = 1, ClosedWithNewProgram = 1;

    public static void IgnoreErrors()
    {
        Console.SetOut(IsGiven(1) ? new SafeWriter(Console.Out) : TextWriter.Null);
        Console.SetError(IsGiven(2) ? new SafeWriter(Console.Error) : TextWriter.Null);
    }

    /// <summary>
    /// Whether the process was started with this file descriptor. If not, the descriptor may now belong to one of the program's own files,
    /// and writing log lines to it would corrupt that file.
    /// </summary>
    private static bool IsGiven(int number) => OperatingSystem.IsWindows() || (GetFlags(number, ReadFlags) & ClosedWithNewProgram) == 0;

    [LibraryImport("libc", EntryPoint = "fcntl")]
    private static partial int GetFlags(int file, int command);

    private sealed class SafeWriter(TextWriter writer) : TextWriter
    {
        public override Encoding Encoding => writer.Encoding;

        public override void Write(char value) => Try(() => writer.Write(value));

        public override void Write(string? value) => Try(() => writer.Write(value));

        public override void WriteLine(string? value) => Try(() => writer.WriteLine(value));

        public override void Flush() => Try(writer.Flush);

        private static void Try(Action write)
        {
            try
            {
                write();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
            }
        }
    }
}
