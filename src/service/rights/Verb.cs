/*
 * Names the operations a call can carry; shelves branch on them.
 */
namespace Quorvane.Service;

enum Verb { Get, Top, Set, Delete, Watch, Unwatch }
