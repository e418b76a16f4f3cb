/*
 * Runs the server program as a command and checks its exit code, output and errors. One test lets
 * the operator's commands and a running server work on the same database; the other gives wrong
 * arguments.
 */
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Quorvane.Online;
using Quorvane.Tests.Service;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Server;

public class CommandTests
{
    [Theory, OnSqlite, OnPostgres]
    public async Task The_operator_writes_with_or_without_a_running_server(string store)
    {
        using var database = new TestDatabase(store);
        Task<(int Code, string Output, string Errors)> Serve(params string[] args) => ServerProcess.Command([.. args, "--database", database.Name]);
        // No server runs yet, so the command works on the database by itself.
        Assert.Equal((0, "", ""), await Serve("set", "GiftCode/HELLO", Gift(3).Text!));

        using var server = await ServerProcess.Start(database.Name);
        using var link = new RemoteLink(server.Url);
        await link.SignIn(null).Ok();
        await link.Set("GiftCode/HELLO/listReceived/" + link.Player!.id, Of("me")).Ok();
        // The player sent "me", but the server has stored the player's id in its place.
        Assert.Equal((0, $$"""{"{{link.Player.id}}":"{{link.Player.id}}"}""", ""), await Serve("get", "GiftCode/HELLO/listReceived"));
        Assert.Equal(1, (await Serve("set", "GiftCode/HELLO", "{max:1")).Code);
        // A second server on the same address has to end with code 1 and one line of error.
        var second = await Serve("--urls", server.Url);
        Assert.Equal((1, "", false), (second.Code, second.Output, second.Errors.Contains('\n')));
        Assert.Equal((0, "", ""), await Serve("delete", "GiftCode/HELLO"));
        // The running server has to see what another process deleted.
        Assert.Null((await link.Get("GiftCode/HELLO")).At());

        using var web = new HttpClient();
        Assert.Equal(HttpStatusCode.OK, (await web.GetAsync(server.Url + "/health")).StatusCode);
        // Without this table the server still answers, but reports itself as unavailable.
        database.Execute("DROP TABLE migrations");
        Assert.Equal(HttpStatusCode.ServiceUnavailable, (await web.GetAsync(server.Url + "/health")).StatusCode);
    }

    [Theory]
    [InlineData(2, "--port", "1")]
    [InlineData(2, "set", "GameConfig")]
    [InlineData(2, "--urls", "7460")]
    [InlineData(2, "--database", "Hots=a;Password=secret")]
    [InlineData(1, "--database", "Host=127.0.0.1;Port=1;Password=secret")]
    public async Task What_is_wrong_is_said_in_one_line_without_the_password(int code, params string[] args)
    {
        // Code 2 stands for arguments that can't be used, code 1 for a database that can't be
        // reached.
        var result = await ServerProcess.Command(args);
        Assert.Equal((code, ""), (result.Code, result.Output));
        Assert.Single(result.Errors.Split('\n'));
        Assert.DoesNotContain("secret", result.Errors);
    }
}
