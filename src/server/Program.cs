/*
 * Reads the command line and either serves or carries out a single get, set or delete. Main builds
 * the commands with serve as the root, so that no command means serving. The other three go
 * through Operate, which opens the database itself and needs no running server. Problems end in
 * Say, as one line on the error stream and an exit code.
 */
using System.CommandLine;
using System.CommandLine.Help;
using System.Data.Common;
using System.IO;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Quorvane.Server;

static class Program
{
    /// <summary>
    /// WrongOption is for what the caller typed or configured wrongly, Failed for a run that went
    /// wrong; 0 is success.
    /// </summary>
    const int Failed = 1, WrongOption = 2;

    /// <summary>
    /// The numbers repeat the defaults in Limits, and the variable names its properties; change
    /// them together.
    /// </summary>
    const string About = $"""
        The server of Quorvane. Without a command it serves until it is stopped.

        Settings, from the environment:
          {Account.AdministratorKeyVariable}                       whoever signs in with it may do everything; without it, nobody
          {Databases.Variable}                        as --database, which keeps a password off the command line
          QUORVANE_LIMITS__CALLSPERSECOND          of a connection: 50
          QUORVANE_LIMITS__CONNECTIONSPERADDRESS   open at once: 200
          QUORVANE_LIMITS__NEWACCOUNTSPERHOUR      of an address: 100
          QUORVANE_LIMITS__WRONGKEYSPERMINUTE      of an address: 10
          QUORVANE_LIMITS__UNKNOWNCODESPERMINUTE   of an address: 10; 0 lifts a limit
          Kestrel__Certificates__Default__Path     the certificate for https, with __KeyPath or __Password
          ASPNETCORE_FORWARDEDHEADERS_ENABLED      true where the server can be reached only through a proxy

        A connection is closed after 15 s without a whole message. A player watches a room from at most three connections.
        The master of a waiting room who adds no bot for 40 s gives way to the next person.
        """;

    static readonly Option<string> urls = new("--urls") { Description = $"where to listen, several joined by ';' [default: {WebServer.DefaultUrl}]" };

    /// <summary>
    /// Recursive lets the option stand after get, set and delete as well; --urls belongs to serving
    /// alone.
    /// </summary>
    static readonly Option<string> database = new("--database")
    {
        Description = "a file for SQLite, or a PostgreSQL connection string [default: quorvane.db in your data folder]",
        Recursive = true,
    };

    static readonly Argument<string> path = new("PATH") { Description = "such as GameConfig, Rank/Survival/Setup or GiftCode/WELCOME1" };
    static readonly Argument<string> json = new("JSON") { Description = "the record" };

    static async Task<int> Main(string[] args)
    {
        Command get = new("get", "print what is stored at a path") { path }, delete = new("delete", "remove what is stored at a path") { path };
        // A plain Command, unlike RootCommand, brings no help option, so it is added by hand.
        Command set = new("set", "store a record") { path, json }, serve = new("serve", About) { urls, database, new HelpOption(), get, set, delete };
        serve.SetAction((given, _) => WebServer.Run(given.GetValue(urls), given.GetValue(database)));
        get.SetAction((given, _) => Operate(given, session => session.Get(given.GetValue(path)), prints: true));
        set.SetAction((given, _) => Operate(given, session => session.Set(given.GetValue(path), new Json(given.GetValue(json)))));
        delete.SetAction((given, _) => Operate(given, session => session.Delete(given.GetValue(path))));

        // Without a replacer an argument that starts with @ is taken as it stands, not as the name
        // of a file to read arguments from.
        var parsed = serve.Parse(args, new ParserConfiguration { EnablePosixBundling = false, ResponseFileTokenReplacer = null });
        if (parsed.Errors is [var error, ..])
            return Say($"{error.Message} --help lists all options.", WrongOption);
        try
        {
            // With the library's own handler off, exceptions reach the catches below. The null
            // timeout keeps the library from handling Ctrl+C and termination signals, which is
            // left to the code that runs.
            return await parsed.InvokeAsync(new InvocationConfiguration { EnableDefaultExceptionHandler = false, ProcessTerminationTimeout = null });
        }
        catch (OperationCanceledException)
        {
            return 0; // stopped while it was starting
        }
        catch (FormatException e)
        {
            // Databases.Open throws this for a connection string it can't read, so it counts as a
            // wrong option.
            return Say(e.Message, WrongOption);
        }
        catch (Exception e) when (e is DbException or InvalidDataException)
        {
            return Say($"The database can't be opened: {e.Message}", Failed);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SocketException or CryptographicException or InvalidOperationException)
        {
            // An exception of a type not listed in these catches leaves Main unhandled, with its
            // stack trace.
            return Say(e.Message, Failed);
        }
    }

    static async Task<int> Operate(ParseResult given, Func<Session, Task<Answer>> call, bool prints = false)
    {
        // The service's callback fills this in during the call, so it must be read only after the
        // await. It gives the reason behind a refusal that by itself is just a word.
        var trouble = "";
        using var service = new OnlineService(Databases.Open(given.GetValue(database)), TimeProvider.System, null, e => trouble = e.Message);
        var answer = await call(service.ConnectAsOperator());
        // Records go to standard output and problems to the error stream, so the output can be
        // piped. A place with no record prints null.
        if (answer.Ok && prints)
            Console.WriteLine(answer.Value.Text ?? "null");
        // The order matters: Invalid without a path is about the path that was typed, Invalid with
        // one about the record there. Other refusals print their name in lower case and then the
        // trouble, if there was any.
        return answer.Error switch
        {
            null => 0,
            Refusal.Invalid when answer.Path == null => Say("invalid: a path is made of keys of 1 to 64 letters, digits, - or _, joined by /", Failed),
            Refusal.Invalid => Say($"invalid: that would leave no sound record at {answer.Path}; check its fields, their types and their lengths", Failed),
            var why => Say($"{why.Value.ToString().ToLowerInvariant()} {trouble}", Failed),
        };
    }

    static int Say(string problem, int code)
    {
        // Only the first line is shown, as messages of exceptions may have several. Trim also
        // removes a carriage return, and the space left when trouble is empty: "limited " becomes
        // "limited".
        Console.Error.WriteLine(problem.Split('\n')[0].Trim());
        return code;
    }
}
