using System.IO;

namespace Quorvane.Desktop;

static class Program
{
    static int Main(string[] args)
    {
        CallersConsole.Borrow();
        try
        {
            var options = CommandLine.Read(args);
            if (options.Help)
            {
                Console.Write(CommandLine.Help());
                return 0;
            }
            return new Session(options).Run();
        }
        catch (ProgramException e)
        {
            Console.Error.WriteLine(e.Message);
            return e.Code;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }
}
