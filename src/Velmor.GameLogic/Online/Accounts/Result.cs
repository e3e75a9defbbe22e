/*
 * Names the outcomes of an AccountReply; Success is zero, so a missing result reads as Success.
 */
namespace Velmor.Multiplayer.AuthApi.Models;

public enum Result { Success, Error, ServerError, Unauthorized }
