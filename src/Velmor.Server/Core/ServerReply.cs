using System.Globalization;
using System.Net;
using System.Text;
using Newtonsoft.Json;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>An answer. Devices take status 200 for success, and nothing else.</summary>
public sealed record ServerReply(int Status, string ContentType, byte[] Body)
{
    const string JsonType = "application/json; charset=utf-8";
    const string XmlType = "application/xml; charset=utf-8";
    public const string TextType = "text/plain; charset=utf-8";

    public static ServerReply Done { get; } = new(200, TextType, []);

    public string Text => Encoding.UTF8.GetString(Body);

    public static ServerReply Plain(string text, int status = 200) => new(status, TextType, Encoding.UTF8.GetBytes(text));
    public static ServerReply XmlText(string text) => new(200, XmlType, Encoding.UTF8.GetBytes(text));
    internal static ServerReply XmlText(StringBuilder text) => new(200, XmlType, text.WithLetters(Encoding.UTF8.GetBytes));
    public static ServerReply JsonText(string text, int status = 200) => new(status, JsonType, Encoding.UTF8.GetBytes(text));

    /// <summary>A wire record as XML; a text becomes an element that holds it.</summary>
    public static ServerReply Xml<T>(T record) => XmlText(GameSerializer.Serialize(record));

    public static ServerReply Json(object? record, int status = 200) => JsonText(JsonConvert.SerializeObject(record), status);

    /// <summary>An answer that no device takes for one of the game server; it asks then whether there is maintenance.</summary>
    public static ServerReply Markup(string text, int status) =>
        new(status, "text/html; charset=utf-8", Encoding.UTF8.GetBytes($"<?xml version=\"1.0\"?><html><body>{WebUtility.HtmlEncode(text)}</body></html>"));

    /// <summary>A refusal whose text the device only logs or shows.</summary>
    public static ServerReply Refusal(string message, int status = 400) => Json(new { Message = message }, status);

    /// <summary>A refusal whose reason the device reads.</summary>
    public static ServerReply Refusal(int errorStatus, int status = 400) =>
        Refusal("{\"ErrorStatus\":" + errorStatus.ToString(CultureInfo.InvariantCulture) + "}", status);
}
